module.exports = {
  dependencies: {
    // Only Apple Pay is used, so the Android part with Google's SDK is excluded.
    '@rnw-community/react-native-payments': { platforms: { android: null } },
  },
};
