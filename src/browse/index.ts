/** Lists and search by name, for screens. It imports all of them: what the app starts with imports from the files. */
export { ProductFlatList } from './grid/ProductFlatList';
export { ReferAFriendBanner } from './grid/ReferAFriendBanner';
export { EmptyProducts, SearchNoResults } from './list/NoProducts';
export { ProductList } from './list/ProductList';
export { SearchResultsBox } from './list/SearchResultsBox';
export { getFilterParams, getSortParams, queryProductListings } from './listing/queryProductListings';
export { getSavedSearchKey } from './listing/savedSearchKey';
export { OptionButton } from './options/OptionButton';
export { OptionsScroller } from './options/OptionsScroller';
export { SearchModal } from './search/modal/SearchModal';
export { EmptySuggestions, SearchSuggestions } from './search/modal/SearchSuggestions';
export { SearchResultsScreen } from './search/results/SearchResultsScreen';
export { ProductListingsScreen } from './screens/ProductListingsScreen';
export { ProductSetListingsScreen } from './screens/ProductSetListingsScreen';
export { RecentlyViewedProductListScreen } from './screens/RecentlyViewedProductListScreen';
