import { request } from 'node:http';
import { buffer } from 'node:stream/consumers';

type Reply = (error: string | null, ...answer: unknown[]) => void;

const files = new Map<string, Buffer>();

/** The module that loads files from the network. */
export const ReactNativeBlobUtil = {
  getConstants: () => ({ CacheDir: '/cache', DocumentDir: '/documents' }),
  fetchBlob(
    { path }: { path: string },
    _task: string,
    method: string,
    url: string,
    headers: Record<string, string>,
    _body: string,
    reply: Reply,
  ) {
    request(url, { method, headers: { ...headers } }, async answer => {
      files.set(path, await buffer(answer));
      reply(null, 'path', path, { status: answer.statusCode, headers: answer.headers });
    })
      .on('error', ({ message }) => reply(message))
      .end();
  },
  stat: (path: string, reply: Reply) => reply(null, { size: files.get(path)?.length }),
  cp(from: string, to: string, reply: Reply) {
    files.set(to, files.get(from)!);
    reply(null, true);
  },
  unlink: (path: string, reply: Reply) => reply(files.delete(path) ? null : `There is no ${path}`),
};

type Sheet = { path: string; close: () => void };
let sheet = Promise.withResolvers<Sheet>();

export const ExpoSharing = {
  shareAsync(url: string) {
    const path = url.replace('file://', '');
    if (!files.get(path)?.toString('latin1').startsWith('%PDF')) throw new Error(`${path} is no document`);
    return new Promise<void>(close => sheet.resolve({ path, close }));
  },
};

/** Closes the share sheet as soon as it is there, and answers which file it had. */
export async function closeShareSheet() {
  const { path, close } = await sheet.promise;
  sheet = Promise.withResolvers();
  close();
  return path;
}
