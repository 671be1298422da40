import { PlatformError } from '../errors.ts';
import { formatMoney, priceIn, roundMoney } from '../money.ts';
import type { Region, SandboxContext } from '../types.ts';

export interface PromoCode {
  code: string;
  /** Percent off, or US dollars off. */
  percent?: number;
  amount?: number;
  /** The least that an order must hold, in US dollars. */
  minimum: number;
  /** An ISO date. */
  endsAt?: string;
  /** No free delivery with it. */
  paysDelivery?: boolean;
  /** A reward belongs to the member who redeemed it and is good for one order. */
  ownerId?: number;
  isUsed?: boolean;
}

const promoCodes = ({ store }: SandboxContext) => store.collection<PromoCode>('promoCodes');

export const addPromoCode = (context: SandboxContext, promoCode: PromoCode): PromoCode =>
  promoCodes(context).put(promoCode.code, promoCode);

/** The code, when this shopper may use it for an order of this size; else the refusal that the shopper reads. */
export const usablePromoCode = (
  context: SandboxContext,
  code: string,
  { userId, region, subTotal }: { userId: number; region: Region; subTotal: number },
): PromoCode => {
  const promoCode = promoCodes(context).get(code.toUpperCase());
  if (!promoCode || (promoCode.ownerId !== undefined && promoCode.ownerId !== userId)) {
    throw refusal('This promo code is not valid.', '此优惠码无效。');
  }
  if (promoCode.isUsed) throw refusal('This promo code has already been used.', '此优惠码已被使用。');
  if (promoCode.endsAt && new Date(promoCode.endsAt) <= context.now()) {
    throw refusal('This promo code has expired.', '此优惠码已过期。');
  }
  const minimum = priceIn(region, promoCode.minimum);
  if (subTotal < minimum) {
    const amount = formatMoney(region, minimum);
    throw refusal(`This promo code is for orders from ${amount}.`, `此优惠码适用于满${amount}的订单。`);
  }
  return promoCode;
};

export const discountOf = (promoCode: PromoCode, region: Region, subTotal: number): number => {
  const discount = promoCode.percent
    ? (subTotal * promoCode.percent) / 100
    : priceIn(region, promoCode.amount ?? 0);
  return roundMoney(Math.min(discount, subTotal));
};

export const spendPromoCode = (context: SandboxContext, promoCode: PromoCode): void => {
  if (promoCode.ownerId !== undefined) addPromoCode(context, { ...promoCode, isUsed: true });
};

/** Shoppers read these as they are. */
const refusal = (english: string, chinese: string) => new PlatformError(400, 180001, english, chinese);
