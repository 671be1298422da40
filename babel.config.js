/**
 * React's compiler has the features render only what has changed. What can change, a component reads through hooks: from
 * any other call it may keep an earlier answer.
 */
const FEATURES = ['catalog', 'browse', 'storefront', 'bag', 'checkout', 'account', 'loyalty'];

module.exports = api => {
  api.cache(true);
  return {
    presets: [
      // The rest, with which the app starts, stays smaller without.
      ['babel-preset-expo', { 'react-compiler': { sources: FEATURES.map(name => `/src/${name}/`) } }],
    ],
    // Metro handles `import()` itself. In tests it is converted to `require`.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
