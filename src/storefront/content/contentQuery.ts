import { queryOptions } from '@tanstack/react-query';

import { fetchContent } from './requests';

/** The query for the page that the editors have published under a code. */
export const contentQuery = (name: string, code: string) =>
  queryOptions({
    queryKey: [name, { codes: [code] }] as const,
    queryFn: ({ queryKey: [, params] }) => fetchContent(params),
  });

export type ContentQuery = ReturnType<typeof contentQuery>;
