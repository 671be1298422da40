import plugins from 'expo/config-plugins';

const { Styles } = plugins.AndroidConfig;

/** The shop is white by day and by night, and so are the system's parts in it: clock and battery are dark above it. */
export default function withLightTheme(config) {
  return plugins.withAndroidStyles(config, styles => {
    const theme = Styles.getStyleParent(styles.modResults, Styles.getAppThemeGroup());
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
