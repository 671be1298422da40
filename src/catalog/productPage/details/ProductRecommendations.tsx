import { useQuery } from '@tanstack/react-query';

import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';

import { ProductTileContext } from '../../contexts';
import type { ProductDetails } from '../../model/types';
import { fetchListing } from '../../requests/fetchListing';
import { ProductSideScroller } from '../../scrollers/ProductSideScroller';

const FEWEST = 3;
const MOST = 6;

/** The beginning of the name: other colours and sister models share it. */
export const getProductRecommendationsParams = ({ result }: ProductDetails): string =>
  result.shortDescription.split(' ').slice(0, 3).join(' ');

/** Products with a similar name, unless there are too few to make a row. */
export function ProductRecommendations({ product }: { product: ProductDetails }) {
  const keyword = getProductRecommendationsParams(product);
  const { data } = useQuery({
    queryKey: ['product-recommendations', keyword],
    queryFn: () => fetchListing({ params: { query: keyword, pageSize: MOST + 1 } }),
  });
  const others = data?.products.entries.filter(({ id }) => id !== product.result.id).slice(0, MOST) ?? [];
  if (others.length < FEWEST) return null;
  return (
    <ProductTileContext value="PDP Recommendations">
      <ProductSideScroller data={others} title={shopPDPTexts.youMayAlsoLike} />
    </ProductTileContext>
  );
}
