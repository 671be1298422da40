import type { ReactNode } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { FullError } from '@/components/molecules/errors/FullError';

import type { useContent } from './contentQuery';

interface Props<Module> {
  content: ReturnType<typeof useContent<Module>>;
  children: (modules: Module[]) => ReactNode;
}

/** Shows a page once there is something on it. Until then it loads, or offers to try again. */
export function ContentGate<Module>({ content, children }: Props<Module>) {
  const { data: modules, isLoading, isFetching, errorUpdateCount, refetch } = content;
  if (modules) return children(modules);

  // Who tries again keeps looking at the error page, whose button shows that it works.
  const hasFailed = errorUpdateCount > 0;
  if (isLoading && !hasFailed) return <FullHeightLoading />;
  return <FullError handlePressFromError={() => void refetch()} isLoading={isFetching} />;
}
