/* eslint-disable import-x/no-restricted-paths -- the one file of this folder that knows the features */
/**
 * All readers of the app by name, for screens. It pulls in every feature: what the app starts with imports from the
 * module files, and so do the features among themselves.
 */
export { useShouldShowRateTheApp } from '@/account/rateTheApp/useShouldShowRateTheApp';
export {
  useDoesUserHaveASavedSearch,
  useIsAmongSavedSearches,
  useIsEditingSavedSearch,
  useNumberOfSavedSearches,
  useSavedSearches,
  useSaveSearchBannerVisibility,
  useSetSaveConfirmationBannerVisibility,
} from '@/browse/savedSearches/hooks';
export {
  useSearchDidYouMean,
  useSearchModal,
  useSearchModalVisibility,
  useSearchSuggestions,
  useToggleSearchVisibility,
} from '@/browse/search/hooks';
export { useProductSearchParams } from '@/browse/search/useProductSearchParams';
export * from '@/catalog';
export {
  useCategoryNode,
  useDoFetchCategoriesSizeScales,
  useGetCategoryNodeById,
  useGetSizeScaleById,
  useGetTopCategoriesWithoutSizeScale,
  useSizeScaleById,
  useTopCategories,
} from '@/catalog/categories/hooks';
export { useHideAlert, useSetAlertProps } from '@/components/organisms/alert/slice';
export { RESET_TO_HOME_ACTION, useResetToHome, useResetToScreen } from '@/navigation/resets';
export {
  useHomeTabNavigation,
  useHomeTabsRootRoute,
  useRootNavigation,
  useRootRoute,
  useShopTabNavigation,
} from '@/navigation/screenNavigation';
export { useAppTransitions } from '@/navigation/useAppTransitions';
export { useDisableAndroidBack, useDisableNav } from '@/navigation/useDisableNav';
export { useRootStackSetOptions } from '@/navigation/useRootStackSetOptions';
export { useStoreSelector as useReduxSelector } from '@/store/hooks';

export { useAsyncFuncWithPreAndPostLoading } from './useBusy';
export { useKeyboardVisibility } from './useKeyboardVisibility';
export { useInteractionManager, useTimeout } from './timers';
export { useToggle } from './useToggle';
export {
  useFnAfterValueBecomesTruthy,
  useFnAfterValueHasChanged,
  useHasValueChanged,
  useLayoutAnimation,
  useLayoutAnimationOnChange,
  usePrevious,
} from './valueChanges';
