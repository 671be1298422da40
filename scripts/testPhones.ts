import { buildPhoneBundles } from './lib/phoneBundles.ts';
import { handOver } from './lib/run.ts';

console.log('Building the app for both phones …');
await buildPhoneBundles();
handOver('node', ['--test', ...process.argv.slice(2), 'e2e/phones/*.test.ts']);
