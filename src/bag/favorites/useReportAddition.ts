import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';

import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';

import { useBagCount, useIsAnyBagItemLoading } from '../hooks';

/** Shows whether a product that was added on this screen has arrived in the bag. */
export function useReportAddition(setFlashBannerProps: SetFlashBannerProps): void {
  const isFocused = useIsFocused();
  const isChanging = useIsAnyBagItemLoading();
  const count = useBagCount();
  /** Undefined for changes that another screen has started, which may be removals. */
  const countBefore = useRef<number>(undefined);

  useFnAfterValueBecomesTruthy(isChanging, () => {
    countBefore.current = isFocused ? count : undefined;
  });
  useFnAfterValueBecomesTruthy(!isChanging, () => {
    if (!isFocused || countBefore.current === undefined) return;
    const text = count > countBefore.current ? buttonTexts.addToCartSuccess : errorTexts.addToCartErr;
    setFlashBannerProps({ visible: true, text });
  });
}
