const tseslint = require('typescript-eslint');
const reactHooks = require('eslint-plugin-react-hooks');
const { importX } = require('eslint-plugin-import-x');
const { createTypeScriptImportResolver } = require('eslint-import-resolver-typescript');

const FEATURES = ['session', 'catalog', 'browse', 'storefront', 'bag', 'checkout', 'account', 'loyalty'];

/** The folders of `src/`, low to high. A folder imports from its own layer and from those before it. */
const LAYERS = {
  service: [
    'types',
    'utils',
    'assets',
    'platform',
    'localization',
    'store',
    'api',
    'analytics',
    'featureFlags',
    'ovcConfig',
    'testing',
  ],
  kit: ['hooks', 'styles', 'styleguide', 'elementIds', 'animations', 'components'],
  feature: [...FEATURES, 'navigation/header'],
  // Files directly in `navigation` can be imported by all features.
  navigation: ['navigation/tree', 'navigation/appLoader'],
  root: ['providers', 'index', 'stories'],
};
const ORDER = Object.keys(LAYERS);
const foldersOf = layer => LAYERS[layer].map(folder => `./src/${folder}`);
const forbiddenImports = ORDER.slice(0, -1).map((layer, index) => ({
  target: foldersOf(layer),
  from: ORDER.slice(index + 1).flatMap(foldersOf),
  message: 'Imports go one way: services, kit, features, navigation, root.',
}));

/**
 * State, requests and hooks are in `.ts` files, components in `.tsx` files. This rule lets the data code of a feature
 * import that of others, but not their components.
 */
const componentsOfOthers = FEATURES.map(feature => ({
  target: `./src/${feature}/**/*.ts`,
  from: FEATURES.filter(other => other !== feature).map(other => `./src/${other}/**/*.tsx`),
  message: `The data of "${feature}" knows no component of another feature. Import it in a component (.tsx), or move what both need into a .ts file.`,
}));

/** Lets a checkout change without a look at the other one, or at another feature. */
const checkoutsOnTheirOwn = {
  target: [
    ...FEATURES.filter(feature => feature !== 'checkout'),
    'checkout/services',
    'checkout/summary',
  ].map(folder => `./src/${folder}`),
  from: ['./src/checkout/classic', './src/checkout/new'],
  message: 'What is also used outside of one checkout stands beside the two.',
};

module.exports = tseslint.config(
  { ignores: ['node_modules', '**/dist', 'android', 'ios', '.expo', '.cache', '.sandbox', '**/*.d.ts'] },
  tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: 'tsconfig.json' })],
    },
    rules: {
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'import-x/no-duplicates': ['error', { 'prefer-inline': false }],
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' },
      ],
    },
  },
  {
    ...reactHooks.configs.flat['recommended-latest'],
    files: ['src/**/*.{ts,tsx}'],
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: {
      'no-console': 'error',
      'import-x/no-restricted-paths': [
        'error',
        { zones: [...forbiddenImports, ...componentsOfOthers, checkoutsOnTheirOwn] },
      ],
    },
  },
  {
    files: ['src/**/*.tsx'],
    ignores: ['src/components/atoms/**', 'src/stories/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['Pressable', 'Switch', 'TouchableHighlight', 'TouchableOpacity'],
          message: 'Use OpTouch, HiTouch or MKSwitch, which ignore the second press of a double press.',
        },
      ],
    },
  },
  // Tests may import everything, because they run a feature within the whole app.
  {
    files: ['src/**/*.test.{ts,tsx}', 'src/**/testing/**'],
    rules: { 'import-x/no-restricted-paths': 'off' },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
);
