import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { getLocalizationHeaders } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import { doRefetchBagAndWishlist } from './doRefetchBagAndWishlist';

type Merge = { sourceBagId: string; sourceWishlistId: string; targetBagId: string; targetWishlistId: string };

const { bags, wishlists } = constants.url_paths;

const post = (functionName: string, path: string) =>
  createOVCInstance({ functionName }).post(path, undefined, {
    headers: { ...constants.headers.json, ...getLocalizationHeaders() },
  });

/** Adds a guest's bag and wishlist to those of the account, and fetches both. */
export const doMergeBagAndWishlist =
  ({ sourceBagId, sourceWishlistId, targetBagId, targetWishlistId }: Merge): Operation =>
  async dispatch => {
    await Promise.all([
      post('postMergeBag', bags.mergeBag(sourceBagId, targetBagId)),
      post('postMergeWishlist', wishlists.mergeWishlist(sourceWishlistId, targetWishlistId)),
    ]);
    await dispatch(doRefetchBagAndWishlist());
  };
