import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { unread } from '@/api/shapes';

import type { NewWishlistItem, WishlistData, WishlistItemPatch } from './types';

const { wishlists } = constants.url_paths;

/** All answer with the whole wishlist, a merge aside. */
const answer = unread<WishlistData>();

export const fetchWishlist = (wishlistId: string) =>
  request({
    name: 'fetchWishlist',
    path: wishlists.fetchWishlist(wishlistId),
    query: { hydrate: true },
    answer,
  });

type OfWishlist = { wishlistId: string };

export const postWishlistItem = ({ wishlistId, item }: OfWishlist & { item: NewWishlistItem }) =>
  request({
    name: 'postWishlistItem',
    method: 'POST',
    path: wishlists.postWishlistItem(wishlistId),
    body: item,
    answer,
  });

export const patchWishlistItem = ({ wishlistId, item }: OfWishlist & { item: WishlistItemPatch }) =>
  request({
    name: 'patchWishlistItem',
    method: 'PATCH',
    path: wishlists.deleteOrPatchWishlistItem({ wishlistId, itemId: item.itemId }),
    body: item,
    answer,
  });

export const deleteWishlistItem = (ids: OfWishlist & { itemId: string }) =>
  request({
    name: 'deleteWishlistItem',
    method: 'DELETE',
    path: wishlists.deleteOrPatchWishlistItem(ids),
    answer,
  });

/** Puts what is in the source wishlist into the target wishlist. */
export const postMergeWishlist = (sourceId: string, targetId: string) =>
  request({
    name: 'postMergeWishlist',
    method: 'POST',
    path: wishlists.mergeWishlist(sourceId, targetId),
  });
