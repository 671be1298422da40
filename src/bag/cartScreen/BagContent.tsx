import { EditableProductListContext } from '@/catalog/contexts';
import { DYRecommendations } from '@/catalog/recommendations/DYRecommendations';
import { OrderTotals } from '@/checkout/summary/OrderTotals';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { getIsFeatureFlagEnabled, getStringFlagValue } from '@/featureFlags/flags';
import { useRefresh } from '@/hooks/useBusy';
import { RefreshControl } from '@/platform/refreshControl';

import { useBagCount, useBagItemProductIds, useBagItems, useBagSummary, useFetchBagDetails } from '../hooks';
import { EditableProductList } from '../lineList/EditableProductList';
import { CartScreenHeader } from './CartScreenHeader';
import { ExplorePopularCategories } from './ExplorePopularCategories';
import { InfoAccordionAndWishList } from './InfoAccordionAndWishList';

type Props = {
  setItemIdBeingEdited: (itemId: string) => void;
  setFlashBannerProps: SetFlashBannerProps;
  setLoginModalVisibility: (isVisible: boolean) => void;
};

/** All of the bag's page that scrolls. */
export function BagContent({ setItemIdBeingEdited, ...wishlistProps }: Props) {
  const items = useBagItems();
  const summary = useBagSummary();
  const productIds = useBagItemProductIds();
  const bagHasItems = useBagCount() > 0;
  const { refetchBagDetailsAsync } = useFetchBagDetails();
  const { isRefreshing, refresh } = useRefresh(refetchBagDetailsAsync);
  const recommendations = getIsFeatureFlagEnabled('enableDynamicYield')
    ? getStringFlagValue('cartRecommendations')
    : '';

  return (
    <MKScrollView
      refreshControl={<RefreshControl onRefresh={() => void refresh()} refreshing={isRefreshing} />}>
      <CartScreenHeader />
      {!bagHasItems && <ExplorePopularCategories />}
      <EditableProductListContext value="CartScreen">
        <EditableProductList
          enableSwiping
          products={items}
          setItemIdBeingEdited={setItemIdBeingEdited}
          useFlatList={false}
        />
      </EditableProductListContext>
      {bagHasItems && summary && <OrderTotals dataSource={summary} />}
      <InfoAccordionAndWishList {...wishlistProps} bagHasItems={bagHasItems} />
      {!!recommendations && <DYRecommendations data={productIds} selector={recommendations} type="CART" />}
    </MKScrollView>
  );
}
