import type { Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

import { doFetchBagDetailsSuccess } from './bag/actions';
import { platformBag } from './bag/platformBag';
import { postMergeBag } from './bag/requests';
import type { PlatformRecord } from './createPlatformRecord';
import { doFetchWishlistSuccess } from './wishlist/actions';
import { platformWishlist } from './wishlist/platformWishlist';
import { postMergeWishlist } from './wishlist/requests';

type Ids = { sourceBagId: string; sourceWishlistId: string; targetBagId: string; targetWishlistId: string };
type Post = (sourceId: string, targetId: string) => Promise<void>;

/** What the guest was still adding comes along. */
async function merge<Data extends { count: number }>(
  getState: () => RootState,
  record: PlatformRecord<Data>,
  post: Post,
  ids: [sourceId: string, targetId: string],
): Promise<Data> {
  await record.settle();
  let countBefore = Infinity;
  return record.change(getState, {
    queryKey: ['merge', ...ids],
    send: async id => {
      countBefore = (await record.read(getState)).count;
      await post(...ids);
      return record.fetch(id);
    },
    isDone: ({ count }) => count > countBefore,
  });
}

/** Adds a guest's bag and wishlist to those of the account. */
export const doMergeBagAndWishlist =
  ({ sourceBagId, sourceWishlistId, targetBagId, targetWishlistId }: Ids): Operation =>
  async (dispatch, getState) => {
    const [bag, wishlist] = await Promise.all([
      merge(getState, platformBag, postMergeBag, [sourceBagId, targetBagId]),
      merge(getState, platformWishlist, postMergeWishlist, [sourceWishlistId, targetWishlistId]),
    ]);
    dispatch(doFetchBagDetailsSuccess(bag));
    dispatch(doFetchWishlistSuccess(wishlist));
  };
