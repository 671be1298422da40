import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { EditableProductListContext, PaidCurrencyContext } from '@/catalog/contexts';
import { OrderTotals } from '@/checkout/summary/OrderTotals';
import { AddressInfoSection, OrderInfo, SectionTitle } from '@/checkout/summary/sections';
import { Divider } from '@/components/atoms/Divider';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { useRootRoute } from '@/navigation/screenNavigation';
import type { OrderDetails } from '@/session/slices/orders';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import { useFetchOrderDetailsById, useOrderDetails } from './hooks';
import { Invoices } from './Invoices';
import { MembersOnly } from './MembersOnly';
import { OrdersMessage } from './OrdersMessage';
import { fetchOrderDocuments } from './requests';

export function OrderDetailsScreen() {
  const { orderId } = useRootRoute<'OrderDetailsScreen'>().params;
  return (
    <MembersOnly>
      <Order orderId={orderId} />
    </MembersOnly>
  );
}

const useQueryOrderDocuments = (orderId: string) =>
  useQuery({
    queryKey: ['fetch-order-invoices', orderId],
    queryFn: () => fetchOrderDocuments(orderId),
    select: documents => documents.flatMap(({ fileId }) => fileId || []),
  });

function Order({ orderId }: { orderId: string }) {
  const { orderData, error, isLoading = true } = useOrderDetails(orderId);
  const fetchOrder = useFetchOrderDetailsById(orderId, true);
  const documents = useQueryOrderDocuments(orderId);

  // Also an order that is stored: it changes with a refund, say.
  useEffect(fetchOrder, [fetchOrder]);
  // The first failure triggers one more attempt.
  const failure = error?.message;
  useEffect(() => {
    if (failure) fetchOrder();
  }, [failure, fetchOrder]);
  useRetryOnline(!!error, fetchOrder);

  const retry = () => {
    fetchOrder();
    if (documents.isError) void documents.refetch();
  };
  if (orderData) return <OrderPage invoiceFileIds={documents.data} order={orderData} orderId={orderId} />;
  if (isLoading) return <FullHeightLoading />;
  return (
    <MKContainer justifyContent="center">
      <OrdersMessage onRetry={retry} text={myOrdersTexts.orderError} />
    </MKContainer>
  );
}

type OrderPageProps = { order: OrderDetails; orderId: string; invoiceFileIds?: string[] };

/** A placed order from its date to its invoices. */
function OrderPage({ order, orderId, invoiceFileIds }: OrderPageProps) {
  const { createdDate, currency, shippingAddress, items } = order;
  const shippingMethod = items[0]?.shippingService?.name ?? '';
  const texts = orderConfirmationTexts;
  return (
    <MKContainer>
      <MKScrollView>
        <MKView mBpx={30} useDefaultPadX>
          <SectionTitle text={texts.orderInfo} />
          <OrderInfo createdDate={createdDate} orderId={orderId} />
          <SectionTitle text={texts.shippingInfo} />
          <AddressInfoSection addressData={shippingAddress} shippingMethod={shippingMethod} />
        </MKView>
        <Divider />
        <OrderTotals
          dataSource={order}
          disableDefaultStyle
          shippingMethod={shippingMethod}
          style={[SharedStyles.defaultPadding, { backgroundColor: Colors.white }]}
        />
        <Divider />
        <MKView useDefaultPadX>
          <SectionTitle text={texts.cartDetails} />
        </MKView>
        <EditableProductListContext value="OrderDetailsScreen">
          <PaidCurrencyContext value={currency}>
            <EditableProductList products={items} useFlatList={false} />
          </PaidCurrencyContext>
        </EditableProductListContext>
        <Invoices orderId={orderId} validInvoiceFileIds={invoiceFileIds} />
      </MKScrollView>
    </MKContainer>
  );
}
