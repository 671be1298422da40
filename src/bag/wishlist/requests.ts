import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, number, record } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { wishlistLineShape } from '@/catalog/model/shapes';
import { getWishlistId } from '@/session/slices/profile';

import { createRemoteResource } from '../remoteResource';

/** The wishlist, with which the platform answers every request but a merge. */
export const wishlistShape = record({
  /** What texts and limits go by; there may be fewer items. */
  count: number,
  items: list(wishlistLineShape),
});
export type WishlistData = ValueOf<typeof wishlistShape>;

/** Puts a product into the wishlist, with or without a size. */
export type NewWishlistItem = {
  productId: number;
  merchantId: number;
  quantity?: number;
  size?: number;
  scale?: number;
};

export type WishlistItemPatch = {
  itemId: string;
  productId: number;
  quantity?: number;
  size?: number;
};

const { wishlists } = constants.url_paths;

export const fetchWishlist = (wishlistId: string) =>
  request({
    name: 'fetchWishlist',
    path: wishlists.fetchWishlist(wishlistId),
    query: { hydrate: true },
    answer: wishlistShape,
  });

type OfWishlist = { wishlistId: string };

export const postWishlistItem = ({ wishlistId, item }: OfWishlist & { item: NewWishlistItem }) =>
  request({
    name: 'postWishlistItem',
    method: 'POST',
    path: wishlists.postWishlistItem(wishlistId),
    body: item,
    answer: wishlistShape,
  });

export const patchWishlistItem = ({ wishlistId, item }: OfWishlist & { item: WishlistItemPatch }) =>
  request({
    name: 'patchWishlistItem',
    method: 'PATCH',
    path: wishlists.deleteOrPatchWishlistItem({ wishlistId, itemId: item.itemId }),
    body: item,
    answer: wishlistShape,
  });

export const deleteWishlistItem = (ids: OfWishlist & { itemId: string }) =>
  request({
    name: 'deleteWishlistItem',
    method: 'DELETE',
    path: wishlists.deleteOrPatchWishlistItem(ids),
    answer: wishlistShape,
  });

/** Puts what is in the source wishlist into the target wishlist. */
export const postMergeWishlist = (sourceId: string, targetId: string) =>
  request({
    name: 'postMergeWishlist',
    method: 'POST',
    path: wishlists.mergeWishlist(sourceId, targetId),
  });

/** The current shopper's wishlist. */
export const wishlistResource = createRemoteResource({
  name: 'fetch-wishlist',
  getId: getWishlistId,
  fetch: fetchWishlist,
});
