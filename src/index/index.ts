// Modules run when they are first used, but these at once: the phone's gestures, its splash, how soon lists render, and
// loading fonts.
import '@/platform/gestures';
import '@/platform/bootSplash';
import '@/platform/listUpdates';
import '@/styles/fonts';
import registerRootComponent from 'expo/build/launch/registerRootComponent';
import { LogBox } from 'react-native';
import type { ComponentType } from 'react';

LogBox.ignoreLogs(['EventEmitter.removeListener', 'new NativeEventEmitter()']);

/** `LOAD_STORIES` must be tested right here, so that the bundler can remove the unused branch. */
const RootComponent: ComponentType =
  process.env.EXPO_PUBLIC_LOAD_STORIES === '1'
    ? require('@/stories/StoriesRoot').StoriesRoot
    : require('./Root').Root;

registerRootComponent(RootComponent);
