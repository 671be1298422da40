import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { RecommendationStrip } from '@/browse/list/RecommendationStrip';
import { isValidListingParams } from '@/browse/search/intent';
import { useProductSearchParams } from '@/browse/search/useProductSearchParams';

import { ProductListContext } from '../../contexts';
import type { ProductDetails } from '../../model/types';

/** The beginning of the name: other colours and sister models share it. */
export const getProductRecommendationsParams = ({ result }: ProductDetails): string =>
  result.shortDescription.split(' ').slice(0, 3).join(' ');

const slideIn = () => performLayoutAnimation();

/** What a search for the product's own name finds beside it. */
export function ProductRecommendations({ product }: { product: ProductDetails }) {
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
