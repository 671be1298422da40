import plugins from 'expo/config-plugins';

import { addBelow } from './addBelow.js';

/**
 * Starts Firebase in the native iOS code. Firebase's own plugin doesn't support the AppDelegate of this Expo version.
 */
export default function withFirebaseStart(config) {
  return plugins.withAppDelegate(config, delegate => {
    const start = '    FirebaseApp.configure()';
    addBelow(delegate.modResults, /reactNativeFactory = factory$/, 'firebase-start', start);
    return delegate;
  });
}
