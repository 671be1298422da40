import 'react-native-gesture-handler';
import registerRootComponent from 'expo/build/launch/registerRootComponent';
import { LogBox, UIManager } from 'react-native';
import type { ComponentType } from 'react';

import { LOAD_STORIES } from '@/platform/build';

LogBox.ignoreLogs(['EventEmitter.removeListener', 'new NativeEventEmitter()']);
UIManager.setLayoutAnimationEnabledExperimental?.(true);

/** Each is loaded only where it is started, so that the app's bundle holds no story. */
const getRootComponent = (): ComponentType =>
  LOAD_STORIES ? require('@/stories/StoriesRoot').StoriesRoot : require('./Root').Root;

registerRootComponent(getRootComponent());
