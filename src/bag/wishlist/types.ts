import type { WishlistLine } from '@/catalog/model/types';

import type { Failure } from '@/api/errors/failure';

/** The wishlist as the platform answers it to every request. */
export type WishlistData = {
  /** What texts and limits go by; there may be fewer items. */
  count: number;
  items: WishlistLine[];
};

export type WishlistState = {
  data: WishlistData | null;
  /** The whole wishlist is being fetched. */
  isLoading: boolean;
  error: Failure | null;
  /** By product id: it is being added, changed or removed. */
  loadingById: Record<string, boolean | undefined>;
  errorsById: Record<string, Failure | undefined>;
};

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
