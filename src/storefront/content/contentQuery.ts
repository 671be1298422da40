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
 * The parsed modules of a published page. Unchanged modules stay the same objects after a refresh, so they don't render
 * again.
 */
export const useContent = <Module>(
  query: ContentQuery,
  parse: (response: ContentSearchResponse) => Module[] | undefined,
) => useQuery({ ...query, select: parse });
