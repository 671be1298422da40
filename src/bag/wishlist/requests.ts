import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getPlatformHeaders } from '@/api/getPlatformHeaders';

import type { NewWishlistItem, WishlistData, WishlistItemPatch } from './types';

const { wishlists } = constants.url_paths;

/** All answer with the whole wishlist, a merge aside. */
export async function fetchWishlist(wishlistId: string): Promise<WishlistData> {
  const client = createOVCInstance({ functionName: 'fetchWishlist' });
  const options = { params: { hydrate: true }, headers: getPlatformHeaders() };
  return refuseErrorBody(await client.get<WishlistData>(wishlists.fetchWishlist(wishlistId), options));
}

type OfWishlist = { wishlistId: string };

export async function postWishlistItem({
  wishlistId,
  item,
}: OfWishlist & { item: NewWishlistItem }): Promise<WishlistData> {
  const client = createOVCInstance({ functionName: 'postWishlistItem' });
  const path = wishlists.postWishlistItem(wishlistId);
  return refuseErrorBody(await client.post<WishlistData>(path, item, { headers: getPlatformHeaders() }));
}

export async function patchWishlistItem({
  wishlistId,
  item,
}: OfWishlist & { item: WishlistItemPatch }): Promise<WishlistData> {
  const client = createOVCInstance({ functionName: 'patchWishlistItem' });
  const path = wishlists.deleteOrPatchWishlistItem({ wishlistId, itemId: item.itemId });
  return refuseErrorBody(await client.patch<WishlistData>(path, item, { headers: getPlatformHeaders() }));
}

export async function deleteWishlistItem(ids: OfWishlist & { itemId: string }): Promise<WishlistData> {
  const client = createOVCInstance({ functionName: 'deleteWishlistItem' });
  const path = wishlists.deleteOrPatchWishlistItem(ids);
  return refuseErrorBody(await client.delete<WishlistData>(path, { headers: getPlatformHeaders() }));
}

/** Puts what is in the source wishlist into the target wishlist. */
export async function postMergeWishlist(sourceId: string, targetId: string): Promise<void> {
  const client = createOVCInstance({ functionName: 'postMergeWishlist' });
  const path = wishlists.mergeWishlist(sourceId, targetId);
  refuseErrorBody(await client.post(path, undefined, { headers: getPlatformHeaders() }));
}
