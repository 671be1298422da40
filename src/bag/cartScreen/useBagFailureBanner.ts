import { useIsFocused } from '@react-navigation/native';

import { useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { cartTexts } from '@/localization/texts/cartTexts';

import { useBagError, useFetchBagDetails } from '../hooks';

/** Long enough to read the message and to tap on it. */
const FAILURE_TIMEOUT = 15_000;

/** The flash banner of the bag. It also shows failed fetches and changes of the bag, and a tap on it tries again. */
export function useBagFailureBanner() {
  const { banner, show, hide, setFlashBannerProps } = useFlashBanner();
  const hasError = !!useBagError();
  const isFocused = useIsFocused();
  const { refetchBagDetailsSync } = useFetchBagDetails();

  useFnAfterValueBecomesTruthy(hasError, () => {
    if (isFocused) show(cartTexts.errorFetchingBag);
  });
  useFnAfterValueBecomesTruthy(!hasError, () => {
    if (banner.text === cartTexts.errorFetchingBag) hide();
  });

  return {
    setFlashBannerProps,
    bannerProps: {
      ...banner,
      timeout: hasError ? FAILURE_TIMEOUT : undefined,
      hideBannerOnPressAction: hasError ? refetchBagDetailsSync : undefined,
    },
  };
}
