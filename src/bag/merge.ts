import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { isFinalAnswer } from '@/api/errors/failureKinds';
import { countResets } from '@/api/tokens/tokenCache';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { ProductLine } from '@/catalog/model/types';
import { getStatus } from '@/platform/http';
import { getActiveUserProfile, getIsRegisteredUser, getOvcProfile } from '@/session/slices/profile';
import type { Action, Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';
import { withTimeLimit } from '@/utils/withTimeLimit';

import type { Listing, RemoteResource } from './remoteResource';
import { bagResource, postMergeBag } from './requests';
import { doChangeMerge, doEndMerge, doFetchBagDetailsSuccess, doPlanMerges, findOffer } from './slice';
import type { Merge, Piece } from './slice';
import { postMergeWishlist, wishlistResource } from './wishlist/requests';
import { doFetchWishlistSuccess } from './wishlist/slice';

const toPiece = (line: ProductLine): Piece => ({
  productId: line.productId,
  merchantId: line.merchantId,
  size: getValueOfBagItemAttribute(line, 'Size') ?? '',
});

/**
 * Plans the merge of the guest's bag and wishlist into those of the next user. Dispatch it right before that user takes
 * over. The merge runs with the next fetch, and is repeated with later ones until the platform has answered it, also in
 * a later run of the app.
 */
export function planMerges(
  { bag, user }: RootState,
  { id: ownerId, bagId: ownerBagId }: { id: number; bagId: string },
) {
  const { guest } = getOvcProfile(user);
  if (!guest || guest.id === ownerId) return doPlanMerges({ ownerId, ownerBagId, merges: [] });
  const plan = (kind: Merge['kind'], sourceId: string, lines: ProductLine[] = []): Merge => ({
    kind,
    sourceId,
    ownerId,
    pieces: lines.map(toPiece),
  });
  return doPlanMerges({
    guestId: guest.id,
    ownerId,
    ownerBagId,
    merges: [
      plan('bag', guest.bagId, bag.data?.items),
      plan('wishlist', guest.wishlistId, user.wishlist.data?.items),
    ],
  });
}

type Options<Data extends Listing> = {
  kind: Merge['kind'];
  resource: RemoteResource<Data>;
  post: (sourceId: string, targetId: string) => Promise<void>;
  countUnits: (data: Data, piece: Piece) => number;
  /** Puts the data into the store. */
  show: (data: Data) => Action<Data>;
};

/** How long, in ms, merges hold up the bag and the wishlist that the shopper has already. */
const LONGEST_WAIT = 5000;

function createMerger<Data extends Listing>({ kind, resource, post, countUnits, show }: Options<Data>) {
  const doMerge =
    (merge: Merge): Operation =>
    async (dispatch, getState) => {
      const { sourceId, ownerId } = merge;
      let { pieces } = merge;

      /** Detects a merge whose answer was lost: sending it again could add everything twice. */
      const isDone = (data: Data) =>
        pieces.length > 0 &&
        pieces.every(({ unitsBefore = Infinity, ...piece }) => countUnits(data, piece) > unitsBefore);

      // Waits for the guest's running changes, so that they are merged too.
      await resource.waitForChanges();
      const merged = await resource.change(getState, {
        queryKey: ['merge', sourceId, ownerId],
        async send(id) {
          if (getActiveUserProfile(getState().user).id !== ownerId)
            throw new Error('The shopper has changed');
          const current = await resource.fetch(id);
          if (isDone(current)) return current;
          pieces = pieces.map(piece => ({ ...piece, unitsBefore: countUnits(current, piece) }));
          dispatch(doChangeMerge({ ...merge, pieces }));
          const resets = countResets();
          try {
            await post(sourceId, id);
          } catch (error) {
            // Refused for good, for example since the platform has deleted the data of an expired guest. After a reset of
            // the tokens, it may have been refused to another shopper.
            const isFinal = isFinalAnswer(error) && resets === countResets();
            // What a guest had may be for accounts only, and not for the next guest.
            const isForbidden =
              [401, 403].includes(getStatus(error)) && !getIsRegisteredUser(getState().user);
            if (!isFinal && !isForbidden) throw error;
            bugsnagHandleError({ error, customMessage: 'doMergeBagAndWishlist' });
          }
          return resource.fetch(id);
        },
        isDone,
      });
      dispatch(doEndMerge(merge));
      dispatch(show(merged));
    };

  /** Makes one merge after another. A failed one doesn't hold up the next. */
  const doMergeAll =
    (ownerId: number): Operation =>
    async (dispatch, getState) => {
      const tried = new Set<string>();
      // Read again after each, because the shopper may log out and in again meanwhile.
      const findNext = () =>
        getState().bag.merges.find(
          merge => merge.kind === kind && merge.ownerId === ownerId && !tried.has(merge.sourceId),
        );
      for (let merge = findNext(); merge; merge = findNext()) {
        tried.add(merge.sourceId);
        await dispatch(doMerge(merge)).catch(error =>
          bugsnagHandleError({ error, customMessage: 'doMergeBagAndWishlist' }),
        );
      }
    };

  /** By their owner. */
  const running = new Map<number, { end: Promise<void>; endOrLimit: Promise<void> }>();

  /**
   * Makes the shopper's open merges. Resolves when they have ended or failed; unless `toTheEnd` is set, also when that
   * takes too long.
   */
  return ({ toTheEnd = false } = {}): Operation =>
    async (dispatch, getState) => {
      const { id: ownerId } = getActiveUserProfile(getState().user);
      if (!running.has(ownerId)) {
        const end = dispatch(doMergeAll(ownerId)).finally(() => running.delete(ownerId));
        running.set(ownerId, { end, endOrLimit: withTimeLimit(end, LONGEST_WAIT, () => undefined) });
      }
      const { end, endOrLimit } = running.get(ownerId)!;
      await (toTheEnd ? end : endOrLimit);
    };
}

export const doMergeBags = createMerger({
  kind: 'bag',
  resource: bagResource,
  post: postMergeBag,
  countUnits: ({ items }, piece) => findOffer(items, piece)?.quantity ?? 0,
  show: doFetchBagDetailsSuccess,
});

export const doMergeWishlists = createMerger({
  kind: 'wishlist',
  resource: wishlistResource,
  post: postMergeWishlist,
  countUnits: ({ items }, { productId }) => Number(items.some(item => item.productId === productId)),
  show: doFetchWishlistSuccess,
});
