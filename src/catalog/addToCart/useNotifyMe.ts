import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextInputInstance } from 'react-native';

import { logEvent, logEventWithParams } from '@/analytics/events';
import { constants } from '@/api/constants';
import { request } from '@/api/request';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useHideAlert, useSetAlertProps } from '@/components/organisms/alert/slice';
import { getCatalogRegion } from '@/localization/locale';
import { commonTexts } from '@/localization/texts/commonTexts';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { fetchCountrySettings } from '@/ovcConfig/requests';
import { resumeSentField } from '@/platform/sentField';
import { getActiveUserProfile, isRegisteredProfile } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import { getProductCategories, getProductId, getProductNameAndNickname } from '../model/identity';
import { getProductScaleAbbreviation, getProductSizeDescription } from '../model/sizes';
import type { Product, ProductSize } from '../model/types';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '../sizes/hooks';

type Options = { selection?: ProductSize; product: Product; setFlashBannerProps?: SetFlashBannerProps };

const INPUT = {
  autoFocus: true,
  isRequired: true,
  stateKey: 'email',
  inputStyle: { textAlign: 'center' },
  subContainerStyle: { width: '100%' },
} as const;

/**
 * Subscribes the shopper to a notification when a sold-out size is available again. Guests are asked for their e-mail
 * address.
 */
export function useNotifyMe({ selection, product, setFlashBannerProps }: Options) {
  const [status, setStatus] = useState<'idle' | 'loading' | 'error'>('idle');
  const setAlertProps = useSetAlertProps();
  const hideAlert = useHideAlert();

  const productId = getProductId(product);
  const { sizeScaleData } = useSizeScale(productId, getProductCategories(product));
  const { sizeDescriptionWithLabelToDisplay: size } = useSizeDescriptionWithLocaleContext({
    productId,
    sizeScaleAbbreviation: selection?.scaleAbbreviation ?? getProductScaleAbbreviation(product),
    sizeDescription: selection?.sizeDescription ?? getProductSizeDescription(product),
    sizeId: selection?.sizeId,
    sizeScaleData,
  });

  // Whatever changes on the screen after a failure brings the message back.
  useEffect(() => {
    if (status === 'error') setFlashBannerProps?.({ visible: true, text: shopPDPTexts.errorNotifying });
  }, [status, setFlashBannerProps, product, selection, size]);

  /** Uses the size at the time of the press, because the selection may have changed when the platform answers. */
  const subscribe = async (customerId: number, email: string) => {
    hideAlert();
    if (!selection) return;
    setStatus('loading');
    try {
      const { sizeId, scale } = selection;
      await putSubscriptionToBackInStock({ customerId, productId, size: sizeId, scale, email });
      const { name } = getProductNameAndNickname(product);
      logEventWithParams('createNotifyMeAlert', { productId: String(productId), size, name });
      const text = shopPDPTexts.formatString(shopPDPTexts.notifyingSuccessMsg, { email, size });
      setFlashBannerProps?.({ visible: true, text });
      setStatus('idle');
    } catch {
      setStatus('error');
    }
  };

  const handleNotifyMePress = () => {
    logEvent('getNotifiedTap');
    const profile = getActiveUserProfile(getStoreState().user);
    if (isRegisteredProfile(profile)) {
      void subscribe(profile.id, profile.email);
      return;
    }
    let field: TextInputInstance | undefined;
    setAlertProps({
      // It stays open until the address is valid, or the shopper cancels.
      disableAutoClose: true,
      disableCloseX: true,
      title: shopPDPTexts.enterEmail,
      inputProps: { ...INPUT, accessibilityLabel: commonTexts.email, getRef: instance => (field = instance) },
      buttonProps: { text: shopPDPTexts.cancel, onPress: hideAlert },
      button2Props: {
        text: shopPDPTexts.notifyMe,
        onPress: ({ inputValue, isValid }) => {
          Keyboard.dismiss();
          if (isValid) void subscribe(profile.id, inputValue.trim());
          else resumeSentField(() => field?.focus());
        },
      },
    });
  };

  return { isSubcribingToNotify: status === 'loading', handleNotifyMePress };
}

type Subscription = { customerId: number; productId: number; size: string; scale: string; email: string };

/** Asks the platform to send an e-mail when this size is available again. */
async function putSubscriptionToBackInStock({ customerId, productId, size, scale, email }: Subscription) {
  const { platformId } = await fetchCountrySettings(getCatalogRegion());
  const topic = {
    type: 'BackInStock',
    specification: { productId, countryId: platformId, size, scale },
    channels: [{ platform: 'email', address: email, source: 'BackInStockProductPage', active: true }],
  };
  await request({
    name: 'putSubscriptionToBackInStock',
    method: 'PUT',
    path: constants.url_paths.marketing.subscriptions,
    body: { customerId, topics: [topic] },
  });
}
