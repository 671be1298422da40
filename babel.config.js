/**
 * React's compiler saves the components in these folders needless renders. It may cache the result of any call that isn't
 * a hook, so values that can change must be read through hooks.
 */
const FEATURES = ['catalog', 'browse', 'storefront', 'bag', 'checkout', 'account', 'loyalty'];

module.exports = api => {
  api.cache(true);
  return {
    presets: [
      // Not for the other folders, because it makes the script that starts the app bigger.
      ['babel-preset-expo', { 'react-compiler': { sources: FEATURES.map(name => `/src/${name}/`) } }],
    ],
    // Metro handles `import()` itself. In tests it is converted to `require`.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
