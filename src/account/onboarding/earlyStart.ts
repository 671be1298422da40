import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useDeferredValue, useEffect } from 'react';
import { create } from 'zustand';

import { getAuthScreenByNumber } from './slideOrder';

/**
 * The first onboarding slides don't need the platform. In a browser they are shown while the app behind them is still
 * starting, and the app then continues with the slide that the shopper has reached.
 */
export const useWelcome = create(() => ({ isShown: false, answeredSlides: 0 }));

/** The landing slide, and the notification slide if that is the second one. */
export const getNumEarlySlides = () => (getAuthScreenByNumber(2) === 'AuthPushNotifScreen' ? 2 : 1);

/** True when the shopper has answered all early slides and has to wait for the app. */
export const useIsWaitingForShop = () =>
  useWelcome(({ isShown, answeredSlides }) => isShown && answeredSlides === getNumEarlySlides());

export const hasWelcomeBegun = () => {
  const { isShown, answeredSlides } = useWelcome.getState();
  return isShown || answeredSlides > 0;
};

export const showWelcome = () => useWelcome.setState({ isShown: true });

/** Shows the app below. The answered slides stay answered. */
export const hideWelcome = () => useWelcome.setState({ isShown: false });

export const answerEarlySlide = () =>
  useWelcome.setState(({ answeredSlides }) => ({ answeredSlides: answeredSlides + 1 }));

/**
 * Connects a slide of the running app, counted from 1, with the early slide that covers it: calls `goOn` when the early
 * one has been answered. Returns whether the slide is still covered.
 */
export function useEarlySlide(slideNum: number, goOn: () => void): boolean {
  // Declared before the effect that calls `goOn`, since that leaves the slide and runs this cleanup.
  useFocusEffect(
    useCallback(
      () => () => {
        const isAnswered = useWelcome.getState().answeredSlides >= slideNum;
        if (!isAnswered || slideNum === getNumEarlySlides()) {
          useWelcome.setState({ isShown: false, answeredSlides: 0 });
        }
      },
      [slideNum],
    ),
  );

  const isAnswered = useWelcome(({ answeredSlides }) => answeredSlides >= slideNum);
  useEffect(() => {
    if (isAnswered) goOn();
    // Runs only once, because `goOn` leaves the slide.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isAnswered]);

  // Deferred, so that the next slide is already on top when the early slide disappears.
  return useDeferredValue(useWelcome(({ isShown }) => isShown));
}
