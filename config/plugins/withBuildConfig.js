import plugins from 'expo/config-plugins';

import { addBelow } from './addBelow.js';

const ENABLE = `subprojects { library ->
  library.plugins.withId("com.android.library") {
    library.android.buildFeatures.buildConfig = true
  }
}`;

/** Lets every Android library write constants into its code. Some do, but rely on an older Gradle, which allowed it. */
export default function withBuildConfig(config) {
  return plugins.withProjectBuildGradle(config, ({ modResults, ...rest }) => {
    addBelow(modResults, /^apply plugin: "expo-root-project"$/, 'build-config', ENABLE);
    return { modResults, ...rest };
  });
}
