import type { Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

import type { RemoteResource } from './remoteResource';
import { bagResource, postMergeBag } from './requests';
import { doFetchBagDetailsSuccess } from './slice';
import { postMergeWishlist, wishlistResource } from './wishlist/requests';
import { doFetchWishlistSuccess } from './wishlist/slice';

type Ids = { sourceBagId: string; sourceWishlistId: string; targetBagId: string; targetWishlistId: string };
type Post = (sourceId: string, targetId: string) => Promise<void>;

/** What the guest was still adding comes along. */
async function merge<Data extends { count: number }>(
  getState: () => RootState,
  resource: RemoteResource<Data>,
  post: Post,
  ids: [sourceId: string, targetId: string],
): Promise<Data> {
  await resource.waitForChanges();
  let countBefore = Infinity;
  return resource.change(getState, {
    queryKey: ['merge', ...ids],
    send: async id => {
      countBefore = (await resource.read(getState)).count;
      await post(...ids);
      return resource.fetch(id);
    },
    isDone: ({ count }) => count > countBefore,
  });
}

/** Adds a guest's bag and wishlist to those of the account. */
export const doMergeBagAndWishlist =
  ({ sourceBagId, sourceWishlistId, targetBagId, targetWishlistId }: Ids): Operation =>
  async (dispatch, getState) => {
    const [bag, wishlist] = await Promise.all([
      merge(getState, bagResource, postMergeBag, [sourceBagId, targetBagId]),
      merge(getState, wishlistResource, postMergeWishlist, [sourceWishlistId, targetWishlistId]),
    ]);
    dispatch(doFetchBagDetailsSuccess(bag));
    dispatch(doFetchWishlistSuccess(wishlist));
  };
