import { FullListing } from './FullListing';
import type { FullListingProps } from './FullListing';
import { RecommendationStrip } from './RecommendationStrip';
import { SavedSearchPreview } from './SavedSearchPreview';

interface ProductListProps extends FullListingProps {
  /** Makes the list a preview of a saved search; called with its key. */
  onPressSeeAllFromSavedSearch?: (savedSearchKey: string) => void;
  /** Makes the list a row of products that go with this one. */
  productIdForRecommendations?: number;
}

/** The products of a category or a search: a whole page, a preview or a row of them. */
export function ProductList({
  onPressSeeAllFromSavedSearch,
  productIdForRecommendations,
  ...props
}: ProductListProps) {
  if (productIdForRecommendations !== undefined) {
    return <RecommendationStrip {...props} productId={productIdForRecommendations} />;
  }
  if (onPressSeeAllFromSavedSearch) {
    return <SavedSearchPreview {...props} onPressSeeAll={onPressSeeAllFromSavedSearch} />;
  }
  return <FullListing {...props} />;
}
