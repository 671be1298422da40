/** Lists and search by name, for screens. It imports all of them: what the app starts with imports from the files. */
export { ProductFlatList } from './grid/ProductFlatList';
export { ReferAFriendBanner } from './grid/ReferAFriendBanner';
export { EmptyProducts } from './list/EmptyProducts';
export { ProductList } from './list/ProductList';
export { SearchResultsBox } from './list/SearchResultsBox';
export { getFilterParams, getSortParams } from './listing/queryProductListings';
export { queryProductListings } from './listing/queryProductListings';
export { getSavedSearchKey } from './listing/savedSearchKey';
export { OptionButton } from './options/OptionButton';
export { OptionsScroller } from './options/OptionsScroller';
export { EmptySuggestions } from './search/modal/EmptySuggestions';
export { SearchModal } from './search/modal/SearchModal';
export { SearchNoResults } from './search/modal/SearchNoResults';
export { SearchSuggestions } from './search/modal/SearchSuggestions';
export { SearchResultsScreen } from './search/results/SearchResultsScreen';
export { ProductListingsScreen } from './screens/ProductListingsScreen';
export { ProductSetListingsScreen } from './screens/ProductSetListingsScreen';
export { RecentlyViewedProductListScreen } from './screens/RecentlyViewedProductListScreen';
