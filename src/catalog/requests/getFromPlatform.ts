import { request } from '@/api/request';
import { unread } from '@/api/shapes';
import type { Query } from '@/api/query';

type Options = {
  params?: Query;
  /** In place of the headers of the shopper's region. */
  headers?: Record<string, string>;
};

/** Reads one resource of the catalogue. Crash reports name the calling routine. */
export const getFromPlatform = <Answer>(name: string, path: string, { params, headers }: Options = {}) =>
  request({ name, path, query: params, headers, answer: unread<Answer>() });
