/*
 * Lets the shopper decide where the bill goes: to the shipping address by a switch, or to another
 * saved address from a list. The components share the checkout store and pass no choice to each
 * other. The switch writes a flag there, and a pressed row writes the billing address. The
 * shipping address is kept out of the list, since the switch already stands for it.
 */
import { StyleSheet } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { MKSwitch } from '@/components/atoms/MKSwitch';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { IOS } from '@/platform/device';
import { useUserEmail } from '@/session/hooks';
import { SharedStyles } from '@/styles/layout';

import { getAddressText } from '../delivery/deliveryTexts';
import { ListHeading } from '../rows/ListHeading';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { useDeleteSavedAddress } from './savedAddresses';
import { SelectableAddressRow } from './SelectableAddressRow';

/** The switch that uses the shipping address for the bill too. */
export function UseShippingForBillingView() {
  // All three reads come before the early return, so the number of hooks stays the same when a
  // shipping address appears.
  const shippingAddress = useCheckoutStore(state => state.shippingAddress);
  const isSame = useCheckoutStore(state => state.useShippingAddressForBilling);
  const setIsSame = useCheckoutStore(state => state.setUseShippingAddressForBilling);
  if (!shippingAddress) return null;

  const change = (value: boolean) => {
    // React Native's layout animations apply to the next change of layout, so this call has to
    // precede the one that causes it.
    performLayoutAnimation();
    setIsSame(value);
  };
  return (
    <MKView mVpx={16}>
      <MKView alignItems="center" style={SharedStyles.rowSpaceBetween}>
        <MKText flexShrink={1} semiBold size={3} text={texts.useShippingAddressForBilling} />
        <MKSwitch
          label={texts.useShippingAddressForBilling}
          onChange={change}
          style={IOS && styles.small}
          value={isSame}
        />
      </MKView>
      <MKText mTpx={8} size={3} text={getAddressText(shippingAddress)} />
    </MKView>
  );
}

/** The saved addresses that the bill can go to in place of the shipping address. */
export const useOtherAddresses = () => {
  const userAddresses = useCheckoutStore(state => state.userAddresses);
  const shippingId = useCheckoutStore(({ shippingAddress }) => shippingAddress?.id);
  // Filtered outside the selector, because a selector that builds a new array gives a different
  // reference at each call. With ids 3, 5 and 8 and shipping to 5, the rows 3 and 8 remain.
  // Without a shipping address the id is undefined and excludes no address that has one.
  return userAddresses.filter(({ id }) => id !== shippingId);
};

type Props = { onAddNewAddressPress: () => void; onDeleteAddressError: () => void };

/** A member's saved addresses, to choose the billing address from. */
export function SavedAddressesView({ onAddNewAddressPress, onDeleteAddressError }: Props) {
  const email = useUserEmail();
  const addresses = useOtherAddresses();
  // The selection is compared by id and not by object, because setBillingAddress stores a copy of
  // the pressed address with the member's email in it. That email replaces one the saved address
  // may have.
  const selectedId = useCheckoutStore(({ billingAddress }) => billingAddress?.id);
  const setBillingAddress = useCheckoutStore(state => state.setBillingAddress);
  const { withoutDeleted, showDeleteAddressConfirmationAlert } = useDeleteSavedAddress();
  return (
    <>
      <ListHeading
        addText={texts.addNewAddress}
        onAddPress={onAddNewAddressPress}
        title={texts.billingAddress}
      />
      {withoutDeleted(addresses).map(address => (
        <SelectableAddressRow
          address={address}
          isSelected={address.id === selectedId}
          key={address.id}
          onDeletePress={pressed => showDeleteAddressConfirmationAlert(pressed, onDeleteAddressError)}
          onRowPress={pressed => setBillingAddress({ ...pressed, email })}
        />
      ))}
    </>
  );
}

/**
 * Scaling doesn't change the space a view takes in the layout. With its origin at the right, the
 * smaller switch keeps to the edge of the row and doesn't shrink towards its middle.
 */
const styles = StyleSheet.create({ small: { transform: [{ scale: 0.66 }], transformOrigin: 'right' } });
