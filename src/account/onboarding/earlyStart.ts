import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useDeferredValue, useEffect } from 'react';
import { create } from 'zustand';

import { getAuthScreenByNumber } from './slideOrder';

/**
 * The first slides need no answer of the platform. A new shopper walks on them before the shop behind is open, and it
 * follows.
 */
export const useWelcome = create(() => ({ isShown: false, answeredSlides: 0 }));

/** The landing, and the question for notifications where it comes next. */
export const getNumEarlySlides = () => (getAuthScreenByNumber(2) === 'AuthPushNotifScreen' ? 2 : 1);

/** The shopper has answered all of them, and waits for the shop. */
export const useIsWaitingForShop = () =>
  useWelcome(({ isShown, answeredSlides }) => isShown && answeredSlides === getNumEarlySlides());

export const hasWelcomeBegun = () => {
  const { isShown, answeredSlides } = useWelcome.getState();
  return isShown || answeredSlides > 0;
};

export const showWelcome = () => useWelcome.setState({ isShown: true });

/** Uncovers what lies below. What the shopper has answered still counts. */
export const hideWelcome = () => useWelcome.setState({ isShown: false });

export const answerEarlySlide = () =>
  useWelcome.setState(({ answeredSlides }) => ({ answeredSlides: answeredSlides + 1 }));

/** For a slide of the open shop, counted from 1: goes on with the early one. Returns whether that covers it. */
export function useEarlySlide(slideNum: number, goOn: () => void): boolean {
  // Before the answer, which leaves the slide.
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
    // Once: the slide is left then.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isAnswered]);

  // When it is uncovered, another one lies above it.
  return useDeferredValue(useWelcome(({ isShown }) => isShown));
}
