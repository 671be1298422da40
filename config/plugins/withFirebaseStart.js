import plugins from 'expo/config-plugins';

const RETURN_LINE = /^( *)return super\.application\(application, didFinishLaunchingWithOptions/m;

/** Starts Firebase with the app. Its own plugin does not know the app delegate that this Expo version writes. */
export default function withFirebaseStart(config) {
  return plugins.withAppDelegate(config, delegate => {
    const { contents } = delegate.modResults;
    if (contents.includes('FirebaseApp.configure()')) return delegate;
    if (!RETURN_LINE.test(contents)) throw new Error('The app delegate has changed: start Firebase in it.');
    delegate.modResults.contents = contents.replace(RETURN_LINE, '$1FirebaseApp.configure()\n$&');
    return delegate;
  });
}
