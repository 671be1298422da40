import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { RecommendationStrip } from '@/browse/list/RecommendationStrip';
import { isValidListingParams } from '@/browse/search/intent';
import { useProductSearchParams } from '@/browse/search/useProductSearchParams';
import { getIsFeatureFlagEnabled, getStringFlagValue } from '@/featureFlags/flags';

import { ProductListContext } from '../contexts';
import type { ProductDetails } from '../model/types';
import { DYRecommendations } from '../recommendations/DYRecommendations';

/** The products that a campaign recommends, or else similar products. */
export function Recommendations({ product }: { product: ProductDetails }) {
  const selector = getIsFeatureFlagEnabled('enableDynamicYield') && getStringFlagValue('PDPRecommendations');
  return selector ? (
    <DYRecommendations data={[String(product.result.id)]} selector={selector} type="PRODUCT" />
  ) : (
    <ProductRecommendations product={product} />
  );
}

/** The beginning of the name: other colours and sister models share it. */
const getProductRecommendationsParams = ({ result }: ProductDetails): string =>
  result.shortDescription.split(' ').slice(0, 3).join(' ');

const slideIn = () => performLayoutAnimation();

/** Similar products, found by searching for the product's name. */
function ProductRecommendations({ product }: { product: ProductDetails }) {
  const keyword = getProductRecommendationsParams(product);
  const { data: searchFetchParams } = useProductSearchParams(keyword, { onSettled: slideIn });
  if (!isValidListingParams(searchFetchParams)) return null;
  return (
    <ProductListContext value="PDP Recommendations">
      <RecommendationStrip
        productId={product.result.id}
        searchKeywordAndParams={{ keyword, searchFetchParams }}
      />
    </ProductListContext>
  );
}
