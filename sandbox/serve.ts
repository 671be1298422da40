import type { IncomingMessage, ServerResponse } from 'node:http';
import { createServer } from 'node:http';
import { join } from 'node:path';

import { LOCAL_PATHS } from '../config/localPlatform.ts';
import { HOST, listAddresses, PORT, requireFreePort } from './address.ts';
import { createSandbox } from './index.ts';
import { createWebApp } from './webApp.ts';

/** Serves the built web app and the local platform on one origin. */
await requireFreePort();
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

server.listen(PORT, HOST, () => {
  for (const address of listAddresses()) console.log(`Shop      ${address}`);
  for (const note of sandbox.notes) console.log(note);
  console.log(`Control   http://localhost:${PORT}${LOCAL_PATHS.control}/scenarios`);
});

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    server.close();
    server.closeAllConnections();
    sandbox.close();
    process.exit(0);
  });
}
