import { useBagSummary } from '@/bag/hooks';
import { useExpressPurchase } from '@/checkout/services/applePay/useExpressPurchase';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { getNumFromPrice } from '@/localization/format/prices';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { logBranchEvent } from '@/platform/deepLinks';

import type { ProductDetails, ProductSize } from '../model/types';
import { getMostApplicableVariant } from '../offers/variantChoice';
import { useFetchProduct } from '../products/hooks';

/** Finds the variant: this size from this merchant, which has its own id on the platform. */
function findVariant({ result }: ProductDetails, { sizeId, scale }: ProductSize, merchant?: number) {
  return result.variants.find(
    variant => variant.merchantId === merchant && variant.size === sizeId && variant.scale === scale,
  );
}

function logPurchase(revenue: number, currency: string) {
  const log = (event: Parameters<typeof logBranchEvent>[0]) => logBranchEvent(event).catch(() => undefined);
  void log({
    eventName: 'InitiatePurchase',
    params: { currency, revenue, description: 'ApplePay from PDP' },
  });
  const customData = { paymentOption: 'applePay', fromScreen: 'PDP' };
  void log({ eventName: 'AddPaymentInfo', params: { currency, revenue, customData } });
}

/** Buys one unit of a size directly, without the bag. */
export function useApplePayPurchase(
  product: ProductDetails | undefined,
  setFlashBannerProps: SetFlashBannerProps,
) {
  const fetchProduct = useFetchProduct({ productId: product?.result.id });
  const { isProcessing, buy } = useExpressPurchase(setFlashBannerProps, fetchProduct);
  const currency = useBagSummary()?.currency ?? getCurrencyCodeFromRegion();

  const buySize = async (size: ProductSize) => {
    if (!product) return;
    const offer = getMostApplicableVariant(size);
    const variantId = findVariant(product, size, offer?.merchantId)?.id;
    if (!offer || !variantId) {
      setFlashBannerProps({ visible: true, text: errorTexts.cannotProcessApplePay });
      return;
    }
    logPurchase(getNumFromPrice(offer.formattedPrice), currency);
    const item = { productId: product.result.id, merchantId: offer.merchantId, variantId, quantity: 1 };
    await buy({ bagIdOrItemList: [item], checkoutContext: 'PDP' });
  };
  return { isProcessing, buy: buySize };
}
