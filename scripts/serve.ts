import { requireFreePort } from '../sandbox/address.ts';
import { buildWeb } from './lib/buildWeb.ts';

await requireFreePort();
console.log('Building the web app …');
await buildWeb();
await import('../sandbox/serve.ts');
