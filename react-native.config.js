module.exports = {
  dependencies: {
    // Only the iPhone's payment sheet is used. Google's SDK stays out of the Android app.
    '@rnw-community/react-native-payments': { platforms: { android: null } },
  },
};
