import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { hideBootSplash } from '@/platform/bootSplash';

import { LandingPage } from './LandingPage';
import { pressStart, useWelcome } from './earlyStart';

/** The first slide, above an app that is still starting. */
export function Welcome() {
  const { isShown, isStartPressed } = useWelcome();
  useEffect(() => {
    if (isShown) void hideBootSplash();
  }, [isShown]);

  return (
    isShown && (
      <View style={StyleSheet.absoluteFill}>
        <LandingPage isStarting={isStartPressed} onStart={pressStart} />
      </View>
    )
  );
}
