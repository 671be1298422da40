/*
 * Changes the Android styles in two steps: the app theme gets a light parent, then the app and
 * splash themes each get a light status bar, on which Android draws dark icons.
 */
import plugins from 'expo/config-plugins';

const { Styles } = plugins.AndroidConfig;

/** Always uses the system's light theme, because the app has no dark one. */
export default function withLightTheme(config) {
  return plugins.withAndroidStyles(config, styles => {
    const theme = Styles.getStyleParent(styles.modResults, Styles.getAppThemeGroup());
    // Stops the build if the app theme isn't found.
    if (!theme) throw new Error('The theme of the Android project has changed: make it a light one.');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    for (const name of ['AppTheme', 'Theme.App.SplashScreen']) {
      Styles.assignStylesValue(styles.modResults, {
        add: true,
        parent: { name },
        name: 'android:windowLightStatusBar',
        value: 'true',
      });
    }
    return styles;
  });
}
