import { useQuery } from '@tanstack/react-query';

import { fetchContent } from './requests';
import type { ContentSearchResponse } from './types';

/**
 * The page that the editors have published under a code. Records that a refresh leaves as they were stay the same
 * objects, so only what has changed is drawn again.
 */
export const useContent = <Module>(
  name: string,
  code: string,
  parse: (response: ContentSearchResponse) => Module[] | undefined,
) =>
  useQuery({
    queryKey: [name, { codes: [code] }] as const,
    queryFn: ({ queryKey: [, params] }) => fetchContent(params),
    select: parse,
  });
