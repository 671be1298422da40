import { createServer } from 'node:net';

export const PORT = Number(process.env.PORT ?? 8081);

/** Ends with one clear line when somebody else listens on the port. */
export function requireFreePort(port: number): Promise<void> {
  return new Promise(resolve => {
    const probe = createServer();
    probe.once('error', () => {
      console.error(
        `Port ${port} is in use. Stop what runs there, or choose another: PORT=${port + 1} npm start`,
      );
      process.exit(1);
    });
    probe.listen(port, () => probe.close(() => resolve()));
  });
}
