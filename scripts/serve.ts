import { buildWeb } from './lib/buildWeb.ts';
import { PORT, requireFreePort } from './lib/ports.ts';

await requireFreePort(PORT);
console.log('Building the web app …');
await buildWeb();
await import('../sandbox/serve.ts');
