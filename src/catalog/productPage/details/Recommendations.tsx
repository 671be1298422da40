import { getIsFeatureFlagEnabled, getStringFlagValue } from '@/featureFlags/flags';

import type { ProductDetails } from '../../model/types';
import { DYRecommendations } from '../../recommendations/DYRecommendations';
import { ProductRecommendations } from './ProductRecommendations';

/** What a campaign recommends with the product, else products like it. */
export function Recommendations({ product }: { product: ProductDetails }) {
  const selector = getIsFeatureFlagEnabled('enableDynamicYield') && getStringFlagValue('PDPRecommendations');
  return selector ? (
    <DYRecommendations data={[String(product.result.id)]} selector={selector} type="PRODUCT" />
  ) : (
    <ProductRecommendations product={product} />
  );
}
