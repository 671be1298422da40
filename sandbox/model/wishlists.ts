import { randomUUID } from 'node:crypto';

import { badRequest, notFound } from '../errors.ts';
import type { ProductOffer, SandboxContext } from '../types.ts';
import type { Client } from './lines.ts';
import { findProduct, findSize, forClient, productRecord, sizeRecords } from './lines.ts';

export interface WishlistItem {
  id: number;
  productId: number;
  merchantId: number;
  quantity: number;
  /** "" as long as the shopper has chosen none. */
  sizeId: string;
}

export interface Wishlist {
  id: string;
  ownerId: number;
  items: WishlistItem[];
}

const wishlists = ({ store }: SandboxContext) => store.collection<Wishlist>('wishlists');

export const createWishlist = (context: SandboxContext, ownerId: number): string => {
  const id = randomUUID();
  wishlists(context).put(id, { id, ownerId, items: [] });
  return id;
};

export const findWishlist = (context: SandboxContext, id: string): Wishlist => {
  const wishlist = wishlists(context).get(id);
  if (!wishlist) throw notFound('The wishlist');
  return {
    ...wishlist,
    items: wishlist.items.filter(({ productId }) => context.catalogue.findProduct(productId)),
  };
};

/** No product stands twice in a wishlist: adding it again sets it anew. */
export const addToWishlist = (
  context: SandboxContext,
  wishlist: Wishlist,
  item: Omit<WishlistItem, 'id'>,
): void => {
  requireSize(context, item);
  const present = wishlist.items.find(({ productId }) => productId === item.productId);
  if (present) Object.assign(present, item, { sizeId: item.sizeId || present.sizeId });
  else wishlist.items.push({ id: context.store.nextId('wish', 97_000_001), ...item });
  wishlists(context).put(wishlist.id, wishlist);
};

export const changeWishlistItem = (
  context: SandboxContext,
  wishlist: Wishlist,
  itemId: number,
  change: Pick<WishlistItem, 'quantity' | 'sizeId'>,
): void => {
  const item = findItem(wishlist, itemId);
  Object.assign(item, change);
  requireSize(context, item);
  wishlists(context).put(wishlist.id, wishlist);
};

export const removeWishlistItem = (context: SandboxContext, wishlist: Wishlist, itemId: number): void => {
  const item = findItem(wishlist, itemId);
  wishlists(context).put(wishlist.id, { ...wishlist, items: wishlist.items.filter(other => other !== item) });
};

export const mergeWishlists = (context: SandboxContext, target: Wishlist, source: Wishlist): void => {
  const known = new Set(target.items.map(({ productId }) => productId));
  const items = [...target.items, ...source.items.filter(({ productId }) => !known.has(productId))];
  wishlists(context).put(target.id, { ...target, items });
  wishlists(context).put(source.id, { ...source, items: [] });
};

export const wishlistRecord = (context: SandboxContext, wishlist: Wishlist, client: Client) => ({
  id: wishlist.id,
  count: wishlist.items.length,
  items: wishlist.items.map(item => {
    const product = findProduct(context, item.productId);
    const size = findSize(product, item.sizeId);
    const offer = bestOffer(size?.offers ?? product.sizes.flatMap(({ offers }) => offers), item.merchantId);
    return {
      id: item.id,
      ...forClient(productRecord({ product, size, offer }, item.quantity, client.locale.region), client),
      merchantId: item.merchantId,
      variants: product.sizes.flatMap(({ sizeId, scale, offers }) =>
        offers.map(({ variantId, merchantId, quantity }) => ({
          id: variantId,
          merchantId,
          quantity,
          size: sizeId,
          scale,
        })),
      ),
      sizes: sizeRecords(product),
    };
  }),
});

/** The cheapest offer that can be bought, since that is the one that clients put into the bag. */
const bestOffer = (offers: ProductOffer[], merchantId: number): ProductOffer => {
  const isSoldOut = ({ quantity }: ProductOffer) => Number(quantity === 0);
  const [best] = offers.toSorted((a, b) => isSoldOut(a) - isSoldOut(b) || a.price - b.price);
  return best ?? { variantId: '', merchantId, price: 0, priceWithoutDiscount: 0, quantity: 0 };
};

const requireSize = (context: SandboxContext, item: Omit<WishlistItem, 'id'>): void => {
  const product = findProduct(context, item.productId);
  if (item.sizeId && !findSize(product, item.sizeId)) {
    throw badRequest('The product has no such size.', 10014);
  }
};

const findItem = (wishlist: Wishlist, itemId: number): WishlistItem => {
  const item = wishlist.items.find(({ id }) => id === itemId);
  if (!item) throw notFound('The wishlist item');
  return item;
};
