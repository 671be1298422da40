import type { IncomingMessage, ServerResponse } from 'node:http';
import { createServer } from 'node:http';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';

import { LOCAL_PATHS } from '../config/localPlatform.ts';
import { createSandbox } from './index.ts';
import { createWebApp } from './webApp.ts';

/** Serves the built web app and the local platform on one origin. */
const port = Number(process.env['PORT'] ?? 8081);
/** Only this machine, unless told otherwise: HOST=0.0.0.0 lets a phone on the same network in. */
const host = process.env['HOST'] ?? '127.0.0.1';

const sandbox = createSandbox();
const webApp = createWebApp(join(import.meta.dirname, '..', 'dist'));

const answer = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
  if (!(await sandbox.handle(request, response))) await webApp(request, response);
};

const server = createServer((request, response) => {
  answer(request, response).catch((error: unknown) => {
    console.error(error);
    response.destroy();
  });
});

server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(
    `Port ${port} is in use. Stop the other server, or choose another port: PORT=8082 npm run serve`,
  );
  process.exit(1);
});

server.listen(port, host, () => {
  const addresses = host === '0.0.0.0' || host === '::' ? ['localhost', ...networkAddresses()] : [host];
  for (const address of addresses) console.log(`Shop      http://${address}:${port}`);
  for (const note of sandbox.notes) console.log(note);
  console.log(`Control   http://${addresses[0]}:${port}${LOCAL_PATHS.control}/scenarios`);
});

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    server.close();
    server.closeAllConnections();
    sandbox.close();
    process.exit(0);
  });
}

const networkAddresses = (): string[] =>
  Object.values(networkInterfaces())
    .flat()
    .flatMap(address => (address && address.family === 'IPv4' && !address.internal ? [address.address] : []));
