import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { backButton } from '@/platform/backButton';

const doNothing = () => undefined;

let disablingScreens = 0;

/** Whether a screen can't be left right now, for example because a payment is running. */
export const isNavDisabled = () => disablingScreens > 0;

/** While true, the calling screen can't be left: not by button, gesture or reset. */
export function useDisableNav(isDisabled: boolean) {
  usePreventRemove(isDisabled, doNothing);
  useEffect(() => {
    if (!isDisabled) return undefined;
    disablingScreens += 1;
    return () => void (disablingScreens -= 1);
  }, [isDisabled]);
}

/**
 * For screens that are locked with `useDisableNav` while they are busy. Returns a function that leaves the screen as
 * soon as it is no longer busy, and whether that is pending.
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

/** While true, the back button of the phone or browser does nothing. */
export function useDisableAndroidBack(isDisabled: boolean) {
  useEffect(() => (isDisabled ? backButton.addHandler(() => true) : undefined), [isDisabled]);
}

/** Disables the back gesture of the main stack, where a whole checkout is one screen that the gesture would close. */
export function useDisableOuterGesture() {
  const navigation = useNavigation();
  useEffect(() => {
    const outer = navigation.getParent();
    outer?.setOptions({ gestureEnabled: false });
    return () => outer?.setOptions({ gestureEnabled: undefined });
  }, [navigation]);
}
