import { useState } from 'react';

import { useBagSummary } from '@/bag/hooks';
import { getNumFromPrice } from '@/localization/format/prices';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { logBranchEvent } from '@/platform/deepLinks';
import { getActiveUserProfile, getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import type { ProductDetails, ProductSize } from '../model/types';
import { getMostApplicableVariant } from '../offers/variantChoice';
import type { SetFlashBannerProps } from '../types';
import { makeApplePayRequestFromCartOrPDP } from './applePay';

/** What the platform sells under the id of its own: this size of this merchant. */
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

/** The shopper closed the payment sheet. */
const isAbandoned = (failure: string) => /abort|invalidstateerror/i.test(failure);

/** Sells one unit of a size without the bag. The page may not be left meanwhile. */
export function useApplePayPurchase(
  product: ProductDetails | undefined,
  setFlashBannerProps: SetFlashBannerProps,
) {
  const [isProcessing, setIsProcessing] = useState(false);
  const navigation = useRootNavigation();
  const currency = useBagSummary()?.currency ?? getCurrencyCodeFromRegion();
  const showError = (text: string) => setFlashBannerProps({ visible: true, text });

  const buy = async (size: ProductSize) => {
    if (!product) return;
    const offer = getMostApplicableVariant(size);
    const variantId = findVariant(product, size, offer?.merchantId)?.id;
    setIsProcessing(true);
    try {
      if (!offer || !variantId) throw new Error('Invalid variantId passed');
      logPurchase(getNumFromPrice(offer.formattedPrice), currency);
      const { user } = getStoreState();
      const item = { productId: product.result.id, merchantId: offer.merchantId, variantId, quantity: 1 };
      await makeApplePayRequestFromCartOrPDP({
        bagIdOrItemList: [item],
        userId: getActiveUserProfile(user).id,
        isLoggedIn: getIsRegisteredUser(user),
        navigation,
        checkoutContext: 'PDP',
        manuallyHandleApplePayError() {
          showError(errorTexts.cannotProcessApplePay);
          setIsProcessing(false);
        },
      });
    } catch (error) {
      const failure = String(error);
      if (failure.includes(errorTexts.poBoxError)) showError(errorTexts.poBoxError);
      else if (!isAbandoned(failure)) showError(errorTexts.cannotProcessApplePay);
    } finally {
      setIsProcessing(false);
    }
  };
  return { isProcessing, buy };
}
