import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { isGone, isRefused } from '@/api/errors/failureKinds';
import { getOvcProfile } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

import type { RemoteResource } from './remoteResource';
import { bagResource, postMergeBag } from './requests';
import { doChangeMerge, doEndMerge, doPlanMerges } from './slice';
import type { Merge } from './slice';
import { postMergeWishlist, wishlistResource } from './wishlist/requests';

type Owner = { bagId: string; wishlistId: string };

/**
 * Plans the merge of the guest's bag and wishlist into those of the next user. Dispatch it right before that user takes
 * over. The merge runs with the next fetch, and is repeated with later ones until it succeeds, also in a later run of
 * the app.
 */
export function planMerges({ bag, user }: RootState, successor: Owner) {
  const { guest } = getOvcProfile(user);
  if (!guest || guest.bagId === successor.bagId) return doPlanMerges([]);
  const getProductIds = (data: { items: { productId: number }[] } | null) =>
    data?.items.map(({ productId }) => productId) ?? [];
  return doPlanMerges([
    {
      kind: 'bag',
      sourceId: guest.bagId,
      targetId: successor.bagId,
      productIds: getProductIds(bag.data),
    },
    {
      kind: 'wishlist',
      sourceId: guest.wishlistId,
      targetId: successor.wishlistId,
      productIds: getProductIds(user.wishlist.data),
    },
  ]);
}

type Lines = { count: number; items: { productId: number; quantity: number }[] };

/** The number of units of the guest's products. */
const countUnits = ({ count, items }: Lines, { productIds }: Merge) =>
  productIds.length === 0
    ? count
    : items.reduce((sum, line) => sum + (productIds.includes(line.productId) ? line.quantity : 0), 0);

const createMergeOperation =
  <Data extends Lines>(
    kind: Merge['kind'],
    resource: RemoteResource<Data>,
    post: (sourceId: string, targetId: string) => Promise<void>,
  ) =>
  (): Operation<Data | undefined> =>
  async (dispatch, getState) => {
    async function run(merge: Merge): Promise<Data> {
      const { sourceId, targetId } = merge;
      let { unitsBefore } = merge;
      const remember = (units?: number) => {
        unitsBefore = units;
        dispatch(doChangeMerge({ ...merge, unitsBefore }));
      };
      /** Detects a merge whose answer was lost: sending it again could add everything twice. */
      const isDone = (data: Data) => unitsBefore !== undefined && countUnits(data, merge) > unitsBefore;

      // Waits for the guest's running changes, so that they are merged too.
      await resource.waitForChanges();
      const data = await resource.change(getState, {
        queryKey: ['merge', sourceId, targetId],
        async send(id) {
          if (id !== targetId) throw new Error('The shopper has changed');
          const current = await resource.read(getState);
          if (isDone(current)) return current;
          remember(countUnits(current, merge));
          try {
            await post(sourceId, targetId);
          } catch (error) {
            if (isRefused(error)) remember(undefined);
            // The platform has deleted the data of an expired guest.
            if (!isGone(error)) throw error;
          }
          return resource.fetch(targetId);
        },
        isDone,
      });
      dispatch(doEndMerge(merge));
      return data;
    }

    let data: Data | undefined;
    const isDue = ({ kind: otherKind, targetId }: Merge) =>
      otherKind === kind && targetId === resource.getId(getState().user);
    for (const merge of getState().bag.merges.filter(isDue)) {
      try {
        data = await run(merge);
      } catch (error) {
        bugsnagHandleError({ error, customMessage: 'doMergeBagAndWishlist' });
        return undefined;
      }
    }
    return data;
  };

/** Both return the merged data, or undefined if there was nothing to merge or the merge has failed. */
export const doMergeBag = createMergeOperation('bag', bagResource, postMergeBag);
export const doMergeWishlist = createMergeOperation('wishlist', wishlistResource, postMergeWishlist);
