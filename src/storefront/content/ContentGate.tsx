import type { ReactNode } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { FullError } from '@/components/molecules/errors/FullError';

import type { useContent } from './contentQuery';

interface Props<Module> {
  content: ReturnType<typeof useContent<Module>>;
  children: (modules: Module[]) => ReactNode;
}

/** Renders a page when its content has loaded. Until then it shows a spinner, or an error with a retry button. */
export function ContentGate<Module>({ content, children }: Props<Module>) {
  const { data: modules, isLoading, isFetching, errorUpdateCount, refetch } = content;
  if (modules) return children(modules);

  // Keeps the error page visible during a retry. Its button shows a spinner.
  const hasFailed = errorUpdateCount > 0;
  if (isLoading && !hasFailed) return <FullHeightLoading />;
  return <FullError handlePressFromError={() => void refetch()} isLoading={isFetching} />;
}
