/*
 * Turns a size scale and a stock plan into the sizes of a product, with prices and units for the
 * shop and sometimes a partner. A planned product gets one tuple for each position of the scale,
 * and a second pass replaces the units when the plan fixes their total. Ready-made tuples skip the
 * planning and go straight to sizesOf. The draws come from the caller's Random, so their order
 * decides the result.
 */
import { uuidOf } from '../../ids.ts';
import type { ProductOffer, ProductSize } from '../../types.ts';
import type { NamedOffer } from './named.ts';
import type { Random } from './random.ts';
import type { SizeScale } from './sizes.ts';

export const SHOP = 11218;
export const PARTNER = 12949;

interface StockPlan {
  /** US dollars, the cheapest and the dearest size; equal when all cost the same. */
  price: readonly [low: number, high: number];
  /** Percent off every offer. */
  discount: number;
  /** Units over all sizes; as it comes when absent. */
  quantity?: number;
  soldOut?: boolean;
  /** A second merchant sells some of the sizes. */
  partner?: boolean;
}

/** The sizes of a product with what each costs and how many there are. */
export const planSizes = (
  productId: number,
  scale: SizeScale,
  plan: StockPlan,
  random: Random,
): ProductSize[] => sizesOf(productId, scale, planOffers(scale, plan, random), plan.discount);

export const sizesOf = (
  productId: number,
  scale: SizeScale,
  offers: readonly NamedOffer[],
  discount = 0,
): ProductSize[] =>
  offers.map(([position, price, quantity, partnerPrice, partnerQuantity = 0]) => {
    const variantId = uuidOf(`variant ${productId} ${position}`);
    // Tuples hold full prices and the discount is taken off here: 130 at 30 percent becomes 91.
    // Both merchants' offers for a size share the variantId, so merchantId is needed to tell them
    // apart.
    const offer = (merchantId: number, full: number, units: number): ProductOffer => ({
      variantId,
      merchantId,
      price: Math.round(full * (1 - discount / 100)),
      priceWithoutDiscount: full,
      quantity: units,
    });
    return {
      sizeId: String(position),
      sizeDescription: scale.label(position),
      scale: scale.id,
      scaleDescription: scale.description,
      scaleAbbreviation: scale.abbreviation,
      offers: [
        offer(SHOP, price, quantity),
        ...(partnerPrice ? [offer(PARTNER, partnerPrice, partnerQuantity)] : []),
      ],
    };
  });

const planOffers = ({ positions }: SizeScale, plan: StockPlan, random: Random): NamedOffer[] => {
  const [low, high] = plan.price;
  const count = positions.length;
  const cheapest = random.between(0, count - 1);
  // The step of 1 to count - 1 keeps the two ends on different sizes: of 18 positions, 17 plus 3
  // wraps round to 2. With a single size both are 0, and it costs the low price.
  const dearest = (cheapest + random.between(1, Math.max(1, count - 1))) % count;
  const offers = positions.map((position, index): [number, number, number, number?, number?] => {
    // Squaring the draw pulls prices towards the low end: between 100 and 300, a draw of 0.5 gives
    // 150 rather than 200.
    const price =
      index === cheapest
        ? low
        : index === dearest
          ? high
          : toTens(low + (high - low) * random.next() ** 2, low, high);
    const inStock = !plan.soldOut && (index === cheapest || index === dearest || random.chance(0.8));
    const quantity = inStock ? random.between(1, random.chance(0.3) ? 3 : 24) : 0;
    const sharesSize = plan.partner && !plan.soldOut && random.chance(0.45);
    return sharesSize
      ? [position, price, quantity, toTens(price * 0.94, 10, price), random.between(1, 4)]
      : [position, price, quantity];
  });
  if (plan.quantity === undefined) return offers;
  return spread(offers, plan.quantity, [cheapest, dearest], random);
};

/** Exactly so many units, at least one in each of the sizes that must be there. */
const spread = (
  offers: readonly NamedOffer[],
  units: number,
  needed: readonly number[],
  random: Random,
): NamedOffer[] => {
  // One unit is set aside for each needed size before the rest is scattered, so the cheapest and
  // dearest prices can be bought. Partner offers are dropped on this path.
  const quantities = offers.map((_, index) => (needed.includes(index) ? 1 : 0));
  let left = units - quantities.reduce<number>((sum, quantity) => sum + quantity, 0);
  for (; left > 0; left -= 1) quantities[random.between(0, offers.length - 1)]! += 1;
  return offers.map(([position, price], index) => [position, price, quantities[index]!]);
};

const toTens = (price: number, low: number, high: number): number =>
  Math.min(high, Math.max(low, Math.round(price / 10) * 10));
