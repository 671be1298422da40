import type { SearchState } from './reducer';

/** All below take the `search` slice. */
export const getIsSearchModalVisible = (search: SearchState) => search.isModalVisible;
export const getSearchSuggestions = (search: SearchState) => search.suggestions;
export const getDidYouMean = (search: SearchState) => search.didYouMean;
