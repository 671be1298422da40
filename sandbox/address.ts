import { once } from 'node:events';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';

export const PORT = Number(process.env['PORT'] || 8081);

export const LOCAL_NAMES = ['localhost', '127.0.0.1'];

/** Only this machine, unless told otherwise: HOST=0.0.0.0 lets a phone on the same network in. */
export const HOST = process.env['HOST'] || '127.0.0.1';
export const isOpenToNetwork = !LOCAL_NAMES.includes(HOST);

/** Ends the process with one clear line when the port can't be used. */
export async function requireFreePort(): Promise<void> {
  if (!(Number.isInteger(PORT) && PORT > 0 && PORT < 65536)) {
    stop(`PORT=${process.env['PORT']} is no port. Choose a number, such as PORT=8082.`);
  }
  // On a Mac one of the two can be free without the other.
  for (const host of [undefined, '127.0.0.1']) {
    const probe = createServer().listen(PORT, host);
    await once(probe, 'listening').catch(() =>
      stop(`Port ${PORT} is in use. Stop what runs there, or choose another, such as PORT=${PORT + 1}.`),
    );
    await once(probe.close(), 'close');
  }
}

/** Where the shop can be opened: on this machine, then on phones in its network. */
export function listAddresses(): string[] {
  const found = isOpenToNetwork
    ? Object.values(networkInterfaces()).flatMap(addresses => addresses ?? [])
    : [];
  const outside = found.filter(({ family, internal }) => family === 'IPv4' && !internal);
  return ['localhost', ...outside.map(({ address }) => address)].map(name => `http://${name}:${PORT}`);
}

function stop(message: string): never {
  console.error(message);
  process.exit(1);
}
