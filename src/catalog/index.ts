/**
 * The product hooks in one place, for screens. Code that the start of the app needs must import from the single files
 * instead.
 */
export { useAddToCartPress } from '@/bag/addToBag/useAddToCartPress';

export { useNotifyMe } from './addToCart/useNotifyMe';
export {
  useEditableProductListScreenContext,
  useProductListScreenContext,
  useProductTileScreenContext,
} from './contexts';
export { getGenderFromProduct } from './model/identity';
export { getPDPImages } from './model/images';
export { useLowestProductPrice, useMostApplicableVariantConsideringBag } from './offers/hooks';
export {
  findMatchingPDPItemInBag,
  getMostApplicableVariant,
  getMostApplicableVariantConsideringBag,
  getVariantWithLowestPrice,
} from './offers/variantChoice';
export {
  useFetchProduct,
  useFetchProductById,
  useIsAnyProductLoading,
  useIsProductLoading,
  useIsProductLoadingById,
  useListOfProductsById,
  useProduct,
  useProductDetailsById,
  useProductLabel,
  useProductSizeScale,
} from './products/hooks';
export { useSizeDescriptionWithLocaleContext, useSizeGuideForProductId, useSizeScale } from './sizes/hooks';
export { useProductTap } from './tile/useProductTap';
export { useTrackPDPView, useTrackProductListView } from './viewHistory/hooks';
