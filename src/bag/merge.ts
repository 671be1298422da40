import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { isFinalAnswer } from '@/api/errors/failureKinds';
import { countResets } from '@/api/tokens/tokenCache';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { ProductLine } from '@/catalog/model/types';
import { fetchProductDetails } from '@/catalog/requests/products';
import { getOvcProfile } from '@/session/slices/profile';
import type { Action, Dispatch, Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';
import { withTimeLimit } from '@/utils/withTimeLimit';

import type { RemoteResource } from './remoteResource';
import { bagResource, postMergeBag } from './requests';
import { doChangeMerge, doEndMerge, doFetchBagDetailsSuccess, doPlanMerges, findOffer } from './slice';
import type { Merge, Piece } from './slice';
import { postMergeWishlist, wishlistResource } from './wishlist/requests';
import { doFetchWishlistSuccess } from './wishlist/slice';

type Owner = { bagId: string; wishlistId: string };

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
export function planMerges({ bag, user }: RootState, successor: Owner) {
  const { guest } = getOvcProfile(user);
  if (!guest || guest.bagId === successor.bagId) return doPlanMerges([]);
  return doPlanMerges([
    {
      kind: 'bag',
      sourceId: guest.bagId,
      targetId: successor.bagId,
      pieces: bag.data?.items.map(toPiece) ?? [],
    },
    {
      kind: 'wishlist',
      sourceId: guest.wishlistId,
      targetId: successor.wishlistId,
      pieces: user.wishlist.data?.items.map(toPiece) ?? [],
    },
  ]);
}

type Options<Data> = {
  kind: Merge['kind'];
  resource: RemoteResource<Data>;
  post: (sourceId: string, targetId: string) => Promise<void>;
  countUnits: (data: Data, piece: Piece) => number;
  /** The most units of a piece that a shopper can have. */
  getLimit: (piece: Piece) => Promise<number>;
  /** Puts the data into the store. */
  show: (data: Data) => Action<Data>;
};

/** How long, in ms, a merge holds up the bag and the wishlist that the account has already. */
const LONGEST_WAIT = 10000;

function createMerger<Data>({ kind, resource, post, countUnits, getLimit, show }: Options<Data>) {
  const doMerge =
    (merge: Merge): Operation<Data> =>
    async (dispatch, getState) => {
      const { sourceId, targetId } = merge;
      let { pieces } = merge;

      async function hasArrived(data: Data, piece: Piece) {
        if (piece.unitsBefore === undefined) return false;
        const units = countUnits(data, piece);
        return units > piece.unitsBefore || units >= (await getLimit(piece));
      }
      /** Detects a merge whose answer was lost: sending it again could add everything twice. */
      async function isDone(data: Data) {
        for (const piece of pieces) if (!(await hasArrived(data, piece))) return false;
        return pieces.length > 0;
      }

      // Waits for the guest's running changes, so that they are merged too.
      await resource.waitForChanges();
      const merged = await resource.change(getState, {
        queryKey: ['merge', sourceId, targetId],
        async send(id) {
          if (id !== targetId) throw new Error('The shopper has changed');
          const current = await resource.read(getState);
          if (await isDone(current)) return current;
          pieces = pieces.map(piece => ({ ...piece, unitsBefore: countUnits(current, piece) }));
          dispatch(doChangeMerge({ ...merge, pieces }));
          const resets = countResets();
          try {
            await post(sourceId, targetId);
          } catch (error) {
            // Refused for good, for example since the platform has deleted the data of an expired guest. After a reset of
            // the tokens, it may have been refused to another shopper.
            if (!isFinalAnswer(error) || resets !== countResets()) throw error;
            bugsnagHandleError({ error, customMessage: 'doMergeBagAndWishlist' });
          }
          return resource.fetch(targetId);
        },
        isDone,
      });
      dispatch(doEndMerge(merge));
      return merged;
    };

  /** Makes one merge after another. A failed one doesn't hold up the next. */
  const doMergeAll =
    (target: string): Operation<Data | undefined> =>
    async (dispatch, getState) => {
      const tried = new Set<string>();
      // Read again after each, because the shopper may log out and in again meanwhile.
      const findNext = () =>
        getState().bag.merges.find(
          merge => merge.kind === kind && merge.targetId === target && !tried.has(merge.sourceId),
        );
      let data: Data | undefined;
      for (let merge = findNext(); merge; merge = findNext()) {
        tried.add(merge.sourceId);
        data = await dispatch(doMerge(merge)).catch(error => {
          bugsnagHandleError({ error, customMessage: 'doMergeBagAndWishlist' });
          return undefined;
        });
      }
      return data;
    };

  type Run = {
    merging: Promise<Data | undefined>;
    /** The same, but undefined if that takes too long. */
    inTime: Promise<Data | undefined>;
  };
  /** By the target's id. */
  const running = new Map<string, Run>();

  function start(target: string, dispatch: Dispatch): Run {
    const merging = dispatch(doMergeAll(target)).finally(() => running.delete(target));
    const inTime = withTimeLimit(merging, LONGEST_WAIT, () => {
      void merging.then(data => data && dispatch(show(data)));
      return undefined;
    });
    running.set(target, { merging, inTime });
    return { merging, inTime };
  }

  return {
    /**
     * Returns the merged data, or undefined if there was nothing to merge or the last merge has failed. If it takes long,
     * the data is shown when it arrives.
     */
    doMergeInto: (): Operation<Data | undefined> => (dispatch, getState) => {
      const target = resource.getId(getState().user);
      return (running.get(target) ?? start(target, dispatch)).inTime;
    },
    /** Resolves when the running merges into this target have succeeded or failed. */
    waitForMerges: async (target: string) => void (await running.get(target)?.merging),
  };
}

/** The units in stock. If they are unknown, the merge is sent again, which ends it in any case. */
async function getStock({ productId, merchantId, size }: Piece): Promise<number> {
  const details = await fetchProductDetails(productId).catch(() => undefined);
  const offers = details?.sizes.find(({ sizeId }) => sizeId === size)?.variants;
  return offers?.find(offer => offer.merchantId === merchantId)?.quantity ?? Infinity;
}

export const { doMergeInto: doMergeBag, waitForMerges: waitForBagMerges } = createMerger({
  kind: 'bag',
  resource: bagResource,
  post: postMergeBag,
  countUnits: ({ items }, piece) => findOffer(items, piece)?.quantity ?? 0,
  getLimit: getStock,
  show: doFetchBagDetailsSuccess,
});

export const { doMergeInto: doMergeWishlist } = createMerger({
  kind: 'wishlist',
  resource: wishlistResource,
  post: postMergeWishlist,
  countUnits: ({ items }, { productId }) => Number(items.some(item => item.productId === productId)),
  getLimit: async () => 1,
  show: doFetchWishlistSuccess,
});
