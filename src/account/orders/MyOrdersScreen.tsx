import { useCallback, useLayoutEffect, useState } from 'react';
import { SectionList } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKBanners } from '@/components/atoms/MKBanners';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { PAGE_LIST_PROPS } from '@/components/molecules/lists/MKScrollView';
import { useBusy, useRefresh } from '@/hooks/useBusy';
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';
import { RefreshControl } from '@/platform/refreshControl';
import { ButtonStyles } from '@/styles/buttons';

import { useFetchOrderSummaries, useOrderSummariesData } from './hooks';
import { MembersOnly } from './MembersOnly';
import { OrderRow } from './OrderRow';
import { OrdersMessage } from './OrdersMessage';
import { TrackOrderModal } from './TrackOrderModal';

export const MyOrdersScreen = () => (
  <MembersOnly>
    <OrderHistory />
  </MembersOnly>
);

/** Enough cells to fill the screen. The list counts each day's header and footer as cells too. */
const CELLS_AT_FIRST = 18;

/** The shopper's orders, grouped by day. */
function OrderHistory() {
  const { sections, error, isLoading } = useOrderSummariesData();
  const fetchOrderSummaries = useFetchOrderSummaries();
  const { isRefreshing, refresh } = useRefresh(fetchOrderSummaries);
  const [isRetrying, retry] = useBusy(fetchOrderSummaries);
  const [trackedPage, setTrackedPage] = useState({ url: '', navTitle: '', orderNumber: '' });
  const [isTracking, setIsTracking] = useState(false);

  // In a layout effect, because the empty list would be painted for a moment otherwise.
  useLayoutEffect(() => void fetchOrderSummaries(), [fetchOrderSummaries]);
  useRetryOnline(!!error, fetchOrderSummaries);

  const openWebViewModal = useCallback((page: typeof trackedPage) => {
    setTrackedPage(page);
    setIsTracking(true);
  }, []);

  if (isLoading && sections.length === 0) return <FullHeightLoading />;
  return (
    <MKContainer>
      {(error || isRetrying) && sections.length > 0 && (
        <OrderFetchError isLoading={isLoading} onPress={() => void retry()} />
      )}
      <SectionList
        {...PAGE_LIST_PROPS}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={<EmptyOrders hasFailed={!!error} onRetry={() => void fetchOrderSummaries()} />}
        initialNumToRender={CELLS_AT_FIRST}
        keyExtractor={({ id }) => String(id)}
        refreshControl={<RefreshControl onRefresh={() => void refresh()} refreshing={isRefreshing} />}
        renderItem={({ item }) => <OrderRow openWebViewModal={openWebViewModal} orderSummary={item} />}
        renderSectionHeader={({ section }) => <DayHeading title={section.title} />}
        sections={sections}
      />
      <TrackOrderModal {...trackedPage} isVisible={isTracking} onRequestClose={() => setIsTracking(false)} />
    </MKContainer>
  );
}

const DayHeading = ({ title }: { title: string }) => (
  <MKView backgroundColor="white248s" pVpx={8} useDefaultPadX>
    <MKText accessibilityRole="header" color="gray101s" size={3} text={title} />
  </MKView>
);

/** Shown above previously loaded orders when fetching them again has failed. */
const OrderFetchError = ({ isLoading, onPress }: { isLoading: boolean; onPress: () => void }) => (
  <MKButton
    containerStyle={ButtonStyles.full}
    disabled={isLoading}
    disableType="spin"
    mkTextProps={{ size: 3 }}
    onPress={onPress}
    text={myOrdersTexts.errorAboveOrders}
  />
);

const EmptyOrders = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) => (
  <>
    {hasFailed ? (
      <OrdersMessage onRetry={onRetry} text={myOrdersTexts.error} />
    ) : (
      <OrdersMessage text={myOrdersTexts.empty} />
    )}
    <MKBanners />
  </>
);
