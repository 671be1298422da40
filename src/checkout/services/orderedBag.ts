import { constants } from '@/api/constants';
import { querifyApiCall } from '@/api/queryClient';
import { unlessSilent } from '@/api/unlessSilent';
import { doMergeBags } from '@/bag/merge';
import { doFetchBagDetails } from '@/bag/operations';
import { untilTabsAreAtRest } from '@/bag/otherTabs';
import { fetchBagDetails } from '@/bag/requests';
import type { BagData } from '@/bag/requests';
import { getHasUnavailableItems, getIsAnyBagItemLoading, getIsBagEmpty, getIsBagKnown } from '@/bag/slice';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import { setAlertProps } from '@/components/organisms/alert/slice';
import { cartTexts } from '@/localization/texts/cartTexts';
import { getStore, getStoreState } from '@/store/getStore';
import { useStoreSelector } from '@/store/hooks';
import { pause } from '@/utils/pause';

/** What an order depends on in the bag that it is made of. */
type Contents = {
  /** The offers with their units, sorted, because the platform may list them in any order. */
  lines: string;
  subtotal: number;
  hasUnavailableItems: boolean;
};

const describe = ({ items, bagSummary, hadUnavailableItems }: BagData): Contents => ({
  lines: items
    .map(line =>
      [line.productId, line.merchantId, getValueOfBagItemAttribute(line, 'Size'), line.quantity].join(),
    )
    .sort()
    .join(' '),
  subtotal: bagSummary?.subTotalAmount ?? 0,
  hasUnavailableItems: hadUnavailableItems,
});

/** Undefined as long as the bag of a new shopper has not arrived. */
const getContents = (state = getStoreState()): Contents | undefined =>
  getIsBagKnown(state) ? describe(state.bag.data!) : undefined;

/** Tells different bags apart. */
export const getPresentLines = () => getContents()?.lines;

type OrderedBag = {
  /** When the order was requested, or right after it if the bag wasn't known before. */
  before?: Contents;
  /** Right after the order, for which the platform may keep the last pair. Undefined if that could not be read. */
  after?: Contents;
  /** Resolves when `after` is known. */
  reading: Promise<void>;
};

/** By the order's id. */
const orderedBags = new Map<number, OrderedBag>();

/** The same for the bag of which the order was made. */
export const getOrderedLines = (order: { id: number }) => orderedBags.get(order.id)?.before?.lines;

function noteBag(orderId: number, bagId: string, before?: Contents): void {
  const readAgain = async () => {
    const look = { queryKey: ['ordered-bag', orderId], queryFn: () => fetchBagDetails(bagId) };
    const after = await querifyApiCall(look).then(describe, () => undefined);
    Object.assign(ordered, { before: before ?? after, after });
  };
  const ordered: OrderedBag = { before, reading: readAgain() };
  orderedBags.set(orderId, ordered);
}

/** Resolves when all changes of the bag that were on their way, in any browser tab, have been answered. */
export async function untilBagIsAtRest(): Promise<void> {
  const end = Date.now() + constants.timeout;
  while (getIsAnyBagItemLoading(getStoreState().bag) && Date.now() < end) await pause(50);
  await untilTabsAreAtRest();
}

/** Makes an order of everything in the bag, once that holds all that the shopper has put into it. */
export async function orderBag<Order extends { id: number }>(
  bagId: string,
  post: () => Promise<Order>,
): Promise<Order> {
  // After a login, what the guest had may still be on its way.
  await getStore().dispatch(doMergeBags({ toTheEnd: true }));
  await untilBagIsAtRest();
  const bag = getContents();
  const order = await post();
  noteBag(order.id, bagId, bag);
  return order;
}

/**
 * Whether the bag has changed since the order was made of it, so that the order must not be paid. A price or a stock that
 * has risen doesn't count: if it did, one that goes up and down would ask for new orders for ever. So would a new order
 * that differs from the bag as the app knows it. Orders of single products have no bag, and are never outdated.
 */
export function isOutdated(order?: { id: number }, state = getStoreState()): boolean {
  const { before, after } = (order && orderedBags.get(order.id)) ?? {};
  const present = getContents(state);
  if (!before || !present) return false;
  return (
    present.lines !== before.lines ||
    present.subtotal < before.subtotal ||
    (present.hasUnavailableItems && !before.hasUnavailableItems && after?.hasUnavailableItems === false)
  );
}

/** Whether an open checkout needs a new order. Of an empty bag there can't be any. */
export const useNeedsNewOrder = (order?: { id: number }) =>
  useStoreSelector(state => isOutdated(order, state) && !getIsBagEmpty(state));

/** Asks the platform first. If the bag can't be read, what is known of it counts. It throws when nobody answers. */
export async function isOutdatedByNow(order: { id: number }): Promise<boolean> {
  const ordered = orderedBags.get(order.id);
  if (!ordered) return false;
  const readBag = async () => {
    await untilBagIsAtRest();
    await getStore().dispatch(doFetchBagDetails());
    // Otherwise nothing depends on it, and it may be lost on a bad line.
    if (!ordered.before || getHasUnavailableItems(getStoreState().bag)) await ordered.reading;
  };
  await unlessSilent(readBag());
  return isOutdated(order);
}

/** For a shopper who gets a new order because of that. */
export const tellOfChangedBag = () => getStore().dispatch(setAlertProps(cartTexts.changedMeanwhile));

/**
 * Notes what the shopper sees of the bag. The returned function tells them if they order it for more: after a login, their
 * account's pieces are in it too.
 */
export function rememberPrice() {
  const seen = getContents();
  return async () => {
    const { dispatch } = getStore();
    await dispatch(doMergeBags({ toTheEnd: true }));
    await dispatch(doFetchBagDetails());
    const present = getContents();
    if (seen && present && present.subtotal > seen.subtotal) tellOfChangedBag();
  };
}
