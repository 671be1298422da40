import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { backButton } from '@/platform/backButton';

const doNothing = () => undefined;

/** While the flag is true, nothing takes the calling screen away: no button, no gesture, no reset. */
export const useDisableNav = (isDisabled: boolean) => usePreventRemove(isDisabled, doNothing);

/**
 * Returns a function that leaves a screen which is locked while it is busy, as soon as that is over, and whether the
 * screen is being left.
 */
export function useLeaveWhenDone(isBusy: boolean, leave: () => void) {
  const [isLeaving, setIsLeaving] = useState(false);
  const go = useEffectEvent(leave);
  useDisableNav(isBusy);
  useEffect(() => {
    if (isLeaving && !isBusy) go();
  }, [isLeaving, isBusy]);
  return [useCallback(() => setIsLeaving(true), []), isLeaving] as const;
}

/** While the flag is true, the back button of the phone, or the browser, does nothing. */
export function useDisableAndroidBack(isDisabled: boolean) {
  useEffect(() => (isDisabled ? backButton.addHandler(() => true) : undefined), [isDisabled]);
}

/** A whole checkout lies in one screen of the main stack, which a gesture would take away. */
export function useDisableOuterGesture() {
  const navigation = useNavigation();
  useEffect(() => {
    const outer = navigation.getParent();
    outer?.setOptions({ gestureEnabled: false });
    return () => outer?.setOptions({ gestureEnabled: undefined });
  }, [navigation]);
}
