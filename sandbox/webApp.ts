import { readdir, readFile, stat, writeFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.mp4': 'video/mp4',
};

const typeOf = (file: string): string => TYPES[extname(file)] ?? 'application/octet-stream';

const COMPRESSIBLE = /^(text\/|application\/json|image\/svg|font\/[to]tf)/;

/** Names with a hash in them never change their content. Sharper pictures have their scale behind it. */
const HASHED = /[-.][0-9a-f]{16,}[.@]/;

type Encoding = 'br' | 'gzip' | 'identity';

const brotli = (content: Buffer, quality: number): Promise<Buffer> =>
  promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } });

/** Quick, for a person is waiting; `packWebApp` does it thoroughly beforehand. */
const packers: Record<Encoding, (content: Buffer) => Promise<Buffer>> = {
  br: content => brotli(content, 5),
  gzip: content => promisify(gzip)(content),
  identity: content => Promise.resolve(content),
};

/** Part of a build: writes the smallest form of every file beside it. */
export const packWebApp = async (folder: string): Promise<void> => {
  const files = await readdir(folder, { recursive: true });
  await Promise.all(
    files.map(async name => {
      const file = join(folder, name);
      if (COMPRESSIBLE.test(typeOf(file)) && (await fileAt(file))) {
        await writeFile(`${file}.br`, await brotli(await readFile(file), constants.BROTLI_MAX_QUALITY));
      }
    }),
  );
};

/**
 * Serves a folder with the built web app. Every file is compressed once and kept until it changes. An address
 * without a file is a place inside the app.
 */
export const createWebApp = (folder: string) => {
  const packed = new Map<string, Promise<Buffer>>();

  const read = (file: string, changed: number, encoding: Encoding): Promise<Buffer> => {
    const key = `${encoding} ${changed} ${file}`;
    const known = packed.get(key);
    if (known) return known;
    const content = prepared(file, changed, encoding).then(
      ready => ready ?? readFile(file).then(packers[encoding]),
    );
    packed.set(key, content);
    return content;
  };

  return async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const found = await findFile(folder, request);
    if (!found) {
      response.writeHead(404, { 'content-type': 'text/plain' });
      response.end('There is nothing here. Has the web app been built? Its files belong into dist/.\n');
      return;
    }
    const { file, changed, isPlaceInApp } = found;
    const type = typeOf(file);
    const encoding = COMPRESSIBLE.test(type) ? acceptedEncoding(request) : 'identity';
    const tag = `"${changed.toString(36)}-${encoding}"`;
    response.setHeader('content-type', type);
    response.setHeader('vary', 'accept-encoding');
    response.setHeader('etag', tag);
    response.setHeader(
      'cache-control',
      HASHED.test(file) && !isPlaceInApp ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end();
      return;
    }
    const content = await read(file, changed, encoding);
    if (encoding !== 'identity') response.setHeader('content-encoding', encoding);
    response.setHeader('content-length', content.length);
    response.end(request.method === 'HEAD' ? undefined : content);
  };
};

const prepared = async (file: string, changed: number, encoding: Encoding): Promise<Buffer | undefined> => {
  const ready = encoding === 'br' ? await fileAt(`${file}.br`) : undefined;
  return ready && ready.changed >= changed ? readFile(ready.file) : undefined;
};

interface FoundFile {
  file: string;
  changed: number;
  isPlaceInApp: boolean;
}

const findFile = async (folder: string, request: IncomingMessage): Promise<FoundFile | undefined> => {
  const path = normalize(decodePath(request.url ?? '/'));
  const exact = path.endsWith('/') ? undefined : await fileAt(join(folder, path));
  if (exact) return { ...exact, isPlaceInApp: false };
  const wantsPage = path === '/' || request.headers.accept?.includes('text/html');
  const start = wantsPage ? await fileAt(join(folder, 'index.html')) : undefined;
  return start && { ...start, isPlaceInApp: true };
};

/** A path that can't be decoded leads nowhere. The leading slash keeps `normalize` inside the folder. */
const decodePath = (url: string): string => {
  try {
    return `/${decodeURIComponent(new URL(url, 'http://localhost').pathname)}`;
  } catch {
    return '/-';
  }
};

const fileAt = async (file: string): Promise<{ file: string; changed: number } | undefined> => {
  const facts = await stat(file).catch(() => undefined);
  return facts?.isFile() ? { file, changed: facts.mtimeMs } : undefined;
};

const acceptedEncoding = ({ headers }: IncomingMessage): Encoding => {
  const accepted = String(headers['accept-encoding'] ?? '');
  return /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : 'identity';
};
