/** The readers of products by name, for screens. What the app starts with imports from the module files. */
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
