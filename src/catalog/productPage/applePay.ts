import type { SizeVariant } from '../model/types';

/** Stand-ins until the checkout sells by Apple Pay: nothing here is offered before. */
export const ENABLE_APPLE_PAY = false;

type ExpressPurchase = {
  bagIdOrItemList: {
    productId: number;
    merchantId: SizeVariant['merchantId'];
    variantId: string;
    quantity: number;
  }[];
  userId: number;
  isLoggedIn: boolean;
  navigation: unknown;
  checkoutContext: 'PDP';
  manuallyHandleApplePayError: () => void;
};

export async function makeApplePayRequestFromCartOrPDP(_: ExpressPurchase): Promise<void> {
  throw new Error('Apple Pay is not offered yet');
}
