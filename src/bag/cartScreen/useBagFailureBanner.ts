import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useFnAfterValueBecomesTruthy } from '@/hooks/useFnAfterValueBecomesTruthy';
import { cartTexts } from '@/localization/texts/cartTexts';

import { useBagError, useFetchBagDetails } from '../hooks';

/** Long enough to read the message and to tap on it. */
const FAILURE_TIMEOUT = 15_000;

/** The flash banner of the bag. It also tells when the bag could not be fetched or changed; a tap tries again. */
export function useBagFailureBanner() {
  const [flashBanner, setFlashBannerProps] = useState({ visible: false, text: '' });
  const hasError = !!useBagError();
  const isFocused = useIsFocused();
  const { refetchBagDetailsSync } = useFetchBagDetails();

  const hideBanner = () => setFlashBannerProps(({ text }) => ({ visible: false, text }));
  useFnAfterValueBecomesTruthy(hasError, () => {
    if (isFocused) setFlashBannerProps({ visible: true, text: cartTexts.errorFetchingBag });
  });
  useFnAfterValueBecomesTruthy(!hasError, () => {
    if (flashBanner.text === cartTexts.errorFetchingBag) hideBanner();
  });

  return {
    setFlashBannerProps,
    bannerProps: {
      ...flashBanner,
      hideBanner,
      timeout: hasError ? FAILURE_TIMEOUT : undefined,
      hideBannerOnPressAction: hasError ? refetchBagDetailsSync : undefined,
    },
  };
}
