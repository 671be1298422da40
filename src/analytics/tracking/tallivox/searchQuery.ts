import type { TrackedEvent } from '../types';

const DEFAULT_SEARCH_QUERY_PARAMETERS = ['query', 'searchQuery', 'q'];

/** What the address of a web page says was searched for. Screens of the app have no address. */
export function getSearchQuery(event: TrackedEvent, names: unknown = DEFAULT_SEARCH_QUERY_PARAMETERS) {
  const [, query = ''] = event.context.web?.location?.href?.split(/[?#]/) ?? [];
  if (event.platform === 'mobile' || !query || !Array.isArray(names)) return {};
  const parameters = new URLSearchParams(query);
  const searchQuery = names.map(name => parameters.get(name)).find(Boolean);
  return searchQuery ? { searchQuery } : {};
}
