import plugins from 'expo/config-plugins';

import { addBelow } from './addBelow.js';

const { AndroidConfig } = plugins;

/** Starts crash reporting in the native iOS code. The JavaScript SDK only connects to it. */
const withBugsnagOnIOS = (config, apiKey) => {
  const withKey = plugins.withInfoPlist(config, plist => {
    plist.modResults.bugsnag = { apiKey };
    return plist;
  });
  return plugins.withAppDelegate(withKey, delegate => {
    addBelow(delegate.modResults, /^import React$/, 'bugsnag-import', 'import Bugsnag');
    addBelow(delegate.modResults, /\) -> Bool \{$/, 'bugsnag-start', '    Bugsnag.start()');
    return delegate;
  });
};

/** The same on Android. */
const withBugsnagOnAndroid = (config, apiKey) => {
  const withKey = plugins.withAndroidManifest(config, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'com.bugsnag.android.API_KEY',
      apiKey,
    );
    return manifest;
  });
  const withStart = plugins.withMainApplication(withKey, ({ modResults, ...rest }) => {
    addBelow(
      modResults,
      /^import android.app.Application$/,
      'bugsnag-import',
      'import com.bugsnag.android.Bugsnag',
    );
    addBelow(modResults, /super.onCreate\(\)$/, 'bugsnag-start', '    Bugsnag.start(this)');
    return { modResults, ...rest };
  });
  // The package refers to a ProGuard file that it doesn't contain, which would fail release builds.
  return plugins.withGradleProperties(withStart, properties => {
    const name = 'android.proguard.failOnMissingFiles';
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(properties.modResults, name, 'false');
    return properties;
  });
};

export default function withBugsnag(config, apiKey) {
  return withBugsnagOnAndroid(withBugsnagOnIOS(config, apiKey), apiKey);
}
