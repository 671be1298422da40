import { useQuery } from '@tanstack/react-query';

import type { ContentQuery } from './contentQuery';
import type { ContentSearchResponse } from './types';

/**
 * A published page as its records. Those that a refresh leaves as they were stay the same objects, so only what has
 * changed is drawn again.
 */
export const useContent = <Module>(
  query: ContentQuery,
  parse: (response: ContentSearchResponse) => Module[] | undefined,
) => useQuery({ ...query, select: parse });
