import { ProductSideScroller } from '@/catalog/scrollers/ProductSideScroller';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';

import { ErrorFetching } from './ErrorFetching';
import { useListing } from './useListing';
import type { InitialChoice, ListedProducts } from './useListing';
import { getSearchName } from './useSavedListing';

const FEWEST = 3;
const MOST = 6;

type Props = ListedProducts & InitialChoice & { /** The product that is looked at. */ productId: number };

/** A row of products that go with another one, unless there are too few. */
export function RecommendationStrip({ productId, ...products }: Props) {
  const { entries, query, isRefreshing, refresh } = useListing(products);
  if (query.isLoadingError) {
    return (
      <ErrorFetching
        isRefreshing={isRefreshing}
        onRefresh={() => void refresh()}
        searchKeyword={getSearchName(products)}
      />
    );
  }
  const others = entries.filter(({ id }) => id !== productId).slice(0, MOST);
  if (others.length < FEWEST) return null;
  return <ProductSideScroller data={others} title={shopPDPTexts.youMayAlsoLike} />;
}
