import type { WishlistLine } from '@/catalog/model/types';
import type { UserState } from '@/session/userState';

type ProductId = number | undefined;

const NO_ITEMS: WishlistLine[] = [];

/** All take the `user` slice. Product ids compare exactly: a text finds nothing. */
export const getWishlistItems = ({ wishlist }: UserState) => wishlist.data?.items ?? NO_ITEMS;
export const getNumberOfItemsInWishlist = ({ wishlist }: UserState) => wishlist.data?.count ?? 0;
/** False for a new shopper, until the wishlist has been fetched. */
export const getIsWishlistKnown = ({ wishlist }: UserState) => !!wishlist.data;
export const getWishlistError = ({ wishlist }: UserState) => wishlist.error;
export const getIsWishlistLoading = ({ wishlist }: UserState) => wishlist.isLoading;

export const getWishlistItemFromProductId = (user: UserState, productId: ProductId) =>
  productId === undefined ? undefined : getWishlistItems(user).find(item => item.productId === productId);

export const getWishlistItemIdFromProductId = (user: UserState, productId: ProductId) =>
  getWishlistItemFromProductId(user, productId)?.id;

export const getIsItemInWishlist = (user: UserState, productId: ProductId) =>
  !!getWishlistItemIdFromProductId(user, productId);

export const getIsWishlistItemLoading = ({ wishlist }: UserState, productId: number) =>
  wishlist.loadingById[productId] === true;

export const getWishlistItemError = ({ wishlist }: UserState, productId: number) =>
  wishlist.errorsById[productId];
