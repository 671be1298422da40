import plugins from 'expo/config-plugins';

import { addBelow } from './addBelow.js';

/** Starts Firebase with the iPhone app. Its own plugin says that it can't do so in what this Expo version writes. */
export default function withFirebaseStart(config) {
  return plugins.withAppDelegate(config, delegate => {
    const start = '    FirebaseApp.configure()';
    addBelow(delegate.modResults, /reactNativeFactory = factory$/, 'firebase-start', start);
    return delegate;
  });
}
