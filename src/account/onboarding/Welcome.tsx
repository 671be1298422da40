import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { hideBootSplash } from '@/platform/bootSplash';

import { answerEarlySlide, getNumEarlySlides, useIsWaitingForShop, useWelcome } from './earlyStart';
import { LandingPage } from './LandingPage';
import { PushNotifPage } from './PushNotifPage';

/** The first onboarding slides, shown above an app that is still starting. The last of them waits for it. */
export function Welcome() {
  const { isShown, answeredSlides } = useWelcome();
  const isWaiting = useIsWaitingForShop();
  useEffect(() => {
    if (isShown) void hideBootSplash();
  }, [isShown]);

  if (!isShown) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      {answeredSlides && getNumEarlySlides() > 1 ? (
        <PushNotifPage isWaiting={isWaiting} onAnswer={answerEarlySlide} />
      ) : (
        <LandingPage isStarting={isWaiting} onStart={answerEarlySlide} />
      )}
    </View>
  );
}
