import plugins from 'expo/config-plugins';

const { AndroidConfig, withAndroidManifest } = plugins;

/** Android's crash reporter reads its key from the manifest; on iOS it stands in the property list. */
export default function withBugsnagKey(config, apiKey) {
  return withAndroidManifest(config, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'com.bugsnag.android.API_KEY',
      apiKey,
    );
    return manifest;
  });
}
