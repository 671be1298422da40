import { fetchAddresses } from '@/account/addressBook/requests';
import { queryClient, querifyApiCall } from '@/api/queryClient';
import { isDeliverable, OVCCountriesByRegion } from '@/checkout/services/addressForm';
import { getBagChoices } from '@/checkout/services/bagChoices';
import { getCheckoutFormCacheForCurrentRegion } from '@/checkout/services/formCache';
import { getPresentLines } from '@/checkout/services/orderedBag';
import { postCheckout, quickPatchCheckout } from '@/checkout/services/orderRequests';
import type { PatchAddress, QuickPatch } from '@/checkout/services/orderRequests';
import { getCatalogRegion } from '@/localization/locale';
import { getStoreState } from '@/store/getStore';
import type { SavedAddress } from '@/types/checkout';

import { isComplete } from '../addressFields';
import type { AddressType } from '../addressFields';

/**
 * These requests are tried up to three times, and simultaneous calls with the same key share one. Charges must not go
 * through here, since a repeated one could charge twice.
 */
export const queryPostCheckout = (bagId: string) =>
  querifyApiCall({
    // An order that is still on its way isn't that of a bag which has changed since.
    queryKey: ['postCheckout', bagId, getPresentLines()],
    queryFn: () => postCheckout({ bagIdOrItemList: bagId }),
  });

export const queryPatchCheckout = (patch: QuickPatch) =>
  querifyApiCall({
    queryKey: ['quickPatchCheckout', patch.orderId],
    queryFn: () => quickPatchCheckout(patch),
  });

export async function queryFetchAddresses(userId: number): Promise<SavedAddress[]> {
  const queryKey = ['fetchAddresses', userId];
  // A request that is under way may bring back what has been deleted since. Its callers get the new answer too.
  void queryClient.cancelQueries({ queryKey }, { silent: true });
  const addresses = await querifyApiCall({ queryKey, queryFn: () => fetchAddresses(userId) });
  return [...addresses].sort((a, b) => (b.createdDate ?? '').localeCompare(a.createdDate ?? ''));
}

/** Accounts can also hold foreign addresses and post-office boxes, which are valid for billing only. */
export const isDeliveredTo = (address: SavedAddress) =>
  address.country.alpha2Code === getCatalogRegion() && isDeliverable(address);

/** The address that this shopper has typed last, as the order takes it. It may be unfinished. */
export function getPatchAddressFromFormCacheData(type: AddressType): PatchAddress | undefined {
  const typed = getCheckoutFormCacheForCurrentRegion(getStoreState())?.[type];
  if (!typed) return undefined;
  const { city, state, ...fields } = typed;
  const country = OVCCountriesByRegion[getCatalogRegion()];
  const known: PatchAddress['state'] = typeof state === 'string' ? { name: state } : state;
  return {
    ...fields,
    city: { name: city },
    state: { name: known?.name ?? '', id: known?.id, code: known?.code },
    country: { name: country.name, id: country.platformId, alpha2Code: country.code },
  };
}

function getFinishedAddress(type: AddressType): PatchAddress | undefined {
  const typed = getPatchAddressFromFormCacheData(type);
  return typed && isComplete(typed, type) ? typed : undefined;
}

/** Of an unfinished payment. */
export const findPaidAddress = (addresses: SavedAddress[], paidId?: string) =>
  addresses.find(address => address.id === paidId && isDeliveredTo(address));

type KnownAddresses = {
  /** To choose from. */
  addresses: SavedAddress[];
  defaultShipping?: PatchAddress;
  defaultBilling?: PatchAddress;
};

async function fetchMemberAddresses(userId: number, email: string): Promise<KnownAddresses> {
  const addresses = await queryFetchAddresses(userId);
  const possible = addresses.filter(isDeliveredTo);
  const chosen =
    possible.find(({ id }) => id === getBagChoices().addressId) ??
    possible.find(address => address.isCurrentShipping || address.isCurrentPreferred) ??
    possible[0];
  const address = chosen && { ...chosen, email };
  return { addresses, defaultShipping: address, defaultBilling: address };
}

/**
 * Members' addresses come from their account, and from nowhere else if it can't be read. Guests get the addresses that
 * were last typed on this device.
 */
export async function fetchAddressesAndDefault(userId: number, email?: string): Promise<KnownAddresses> {
  if (email) return fetchMemberAddresses(userId, email);
  return {
    addresses: [],
    defaultShipping: getFinishedAddress('Shipping'),
    defaultBilling: getFinishedAddress('Billing'),
  };
}
