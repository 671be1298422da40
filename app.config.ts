import type { ExpoConfig } from 'expo/config';

import appPackage from './package.json';

const config: ExpoConfig = {
  name: 'Mirelka',
  slug: 'mirelka',
  version: appPackage.version,
  orientation: 'portrait',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
};

export default config;
