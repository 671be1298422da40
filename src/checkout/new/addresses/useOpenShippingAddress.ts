import { logEvent } from '@/analytics/events';
import { useBusy } from '@/hooks/useBusy';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useUserId } from '@/session/hooks';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { isDeliveredTo } from '../store/requests';
import { useCheckoutStore } from '../store/useCheckoutStore';

/** How long, in ms, the list of a member's addresses is waited for. */
const LONGEST_READING = 5000;

/**
 * Opens a member's list of addresses, or the form for the first one. A list that couldn't be read with the order is read
 * again before; the first result tells whether that is under way.
 */
export function useOpenShippingAddress() {
  const navigation = useNewCheckoutNavigation();
  const userId = useUserId();
  const [isReading, read] = useBusy(useCheckoutStore.getState().refetchAddresses);

  const open = async () => {
    logEvent('shippingAddressTap');
    if (useCheckoutStore.getState().areAddressesMissing) {
      await withTimeLimit(read(userId), LONGEST_READING, () => undefined);
      // The shopper has gone elsewhere meanwhile.
      if (!navigation.isFocused()) return;
    }
    // Guests have none.
    const hasAddresses = useCheckoutStore.getState().userAddresses.some(isDeliveredTo);
    if (hasAddresses) navigation.navigate('ShippingAddressScreen');
    else navigation.navigate('AddressFormScreen', { type: 'Shipping', isGuestOrFirstAddress: true });
  };
  return [isReading, open] as const;
}
