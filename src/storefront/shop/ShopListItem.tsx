import { MKTappableRow } from '@/account/accountTab/MKTappableRow';
import { logEventWithParams } from '@/analytics/events';
import { useCategoryNode } from '@/catalog/categories/hooks';
import { Divider } from '@/components/atoms/Divider';
import { MKText } from '@/components/atoms/MKText';
import { useShopTabNavigation } from '@/navigation/screenNavigation';

import { hasTarget } from '../content/readers';
import type { ShopListing } from './shopLayouts';

const NOTHING = <></>;

/** A row that leads to a listing, or to the subcategories of its category. */
export function ShopListItem({ listing }: { listing: ShopListing }) {
  const { listingLabel, listingType, listingId, slug } = listing;
  const { navigate } = useShopTabNavigation();
  const isCategory = listingType === 'category';
  const node = useCategoryNode(listingId);
  if (!slug && (isCategory ? !node : !hasTarget(listing))) return null;

  const hasChildren = Object.keys(node?.subCategories ?? {}).length > 0;
  const open = () => {
    logEventWithParams('shopCategoryTap', { title: listingLabel });
    if (slug) navigate('ProductListingsScreen', { slug, categoryName: listingLabel });
    else if (!isCategory) navigate('ProductSetListingsScreen', { slugOrId: listingId, title: listingLabel });
    else if (hasChildren) navigate('ShopTabSubcategoryScreen', { parentListing: listing });
    else navigate('ProductListingsScreen', { categoryId: listingId, categoryName: listingLabel });
  };
  return (
    <>
      <MKTappableRow onPress={open} RightElement={hasChildren ? undefined : NOTHING}>
        <MKText text={listingLabel} />
      </MKTappableRow>
      <Divider />
    </>
  );
}
