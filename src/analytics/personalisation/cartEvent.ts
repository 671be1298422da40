import { getCurrencyCodeFromRegion } from '@/localization/locale';

import type { DYEvent } from './types';

type Price = { priceInclTaxes?: number };

type CartChange = {
  productId: number;
  price?: Price | null;
  /** The bag's lines after the change. */
  items: { productId: number; quantity: number; price?: Price | null }[];
  actionType: 'addToCart' | 'removeFromCart';
};

/** What is reported of a change of the bag. */
export function getDYCartEventData({ productId, price, items, actionType }: CartChange): DYEvent[] {
  const change = {
    value: price?.priceInclTaxes ?? 0,
    currency: getCurrencyCodeFromRegion(),
    productId: String(productId),
    quantity: 1,
    cart: items.map(item => ({
      productId: String(item.productId),
      quantity: item.quantity,
      itemPrice: item.price?.priceInclTaxes ?? 0,
    })),
  };
  return actionType === 'addToCart'
    ? [{ name: 'Add to Cart', properties: { dyType: 'add-to-cart-v1', ...change } }]
    : [{ name: 'Remove from Cart', properties: { dyType: 'remove-from-cart-v1', ...change } }];
}
