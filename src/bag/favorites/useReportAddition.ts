import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';

import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';

import { useBagCount, useIsAnyBagItemLoading } from '../hooks';

/** Shows whether what was put into the bag on this screen has got there. */
export function useReportAddition(setFlashBannerProps: SetFlashBannerProps): void {
  const isFocused = useIsFocused();
  const isChanging = useIsAnyBagItemLoading();
  const count = useBagCount();
  /** Absent for a change that another screen began: it may have taken something out. */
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
