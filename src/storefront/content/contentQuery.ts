import { queryOptions, useQuery } from '@tanstack/react-query';

import { fetchContent } from './requests';
import type { ContentSearchResponse } from './requests';

/** The query for the page that the editors have published under a code. */
export const contentQuery = (name: string, code: string) =>
  queryOptions({
    queryKey: [name, { codes: [code] }] as const,
    queryFn: ({ queryKey: [, params] }) => fetchContent(params),
  });

type ContentQuery = ReturnType<typeof contentQuery>;

/**
 * A published page as its records. Those that a refresh leaves as they were stay the same objects, so only what has
 * changed is rendered again.
 */
export const useContent = <Module>(
  query: ContentQuery,
  parse: (response: ContentSearchResponse) => Module[] | undefined,
) => useQuery({ ...query, select: parse });
