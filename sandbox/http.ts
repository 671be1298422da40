import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

import { LOCAL_NAMES } from './address.ts';
import { badRequest, PlatformError } from './errors.ts';
import { isDeeperThan, isRecord } from './input.ts';
import type { Reply } from './router.ts';

const LARGEST_BODY = 1_000_000;
/** Limited, because recursive functions process the body. */
const DEEPEST_BODY = 50;

/** The JSON body of a request, or the fields of a sent form. No body reads as an empty record. */
export const readBody = async (request: IncomingMessage): Promise<Record<string, unknown>> => {
  const text = (await receive(request)).toString('utf8');
  if (!text.trim()) return {};
  // Tools such as curl send JSON under a form's name.
  const isForm = request.headers['content-type']?.startsWith('application/x-www-form-urlencoded');
  if (isForm && !text.startsWith('{')) return Object.fromEntries(new URLSearchParams(text));
  const body = parseJson(text);
  if (!isRecord(body)) throw badRequest('The body must be a JSON record.');
  if (isDeeperThan(DEEPEST_BODY, body)) throw badRequest('The body is nested too deeply.');
  return body;
};

const receive = async (request: IncomingMessage): Promise<Buffer> => {
  const chunks: Buffer[] = [];
  let size = 0;
  try {
    for await (const chunk of request as AsyncIterable<Buffer>) {
      size += chunk.length;
      if (size <= LARGEST_BODY) chunks.push(chunk);
    }
  } catch {
    throw badRequest('The request broke off.');
  }
  if (size > LARGEST_BODY) throw new PlatformError(413, 413, 'The body is too large.');
  return Buffer.concat(chunks);
};

const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    throw badRequest('The body is not valid JSON.');
  }
};

/**
 * Returns why a request is rejected, if it is. Otherwise any web site could control the local platform, because its
 * scripts can send requests to this machine, also through a domain of its own that resolves to it. Requests of programs
 * have no origin and are accepted. Other host names are accepted only if the server listens on more than this machine
 * (`listeningOn`).
 */
export const strangerProblem = (
  { headers }: IncomingMessage,
  listeningOn: string,
): PlatformError | undefined => {
  const { host = '', origin } = headers;
  const isForThisMachine = LOCAL_NAMES.includes(host.replace(/:\d+$/, ''));
  if (!isForThisMachine && LOCAL_NAMES.includes(listeningOn)) {
    return new PlatformError(403, 403, 'Only this machine is let in. HOST=0.0.0.0 lets in the network.');
  }
  const isOwnPage = origin === undefined || (URL.canParse(origin) && new URL(origin).host === host);
  return isOwnPage ? undefined : new PlatformError(403, 403, 'Pages of other origins are not let in.');
};

export const originOf = ({ headers, socket }: IncomingMessage): string => {
  const scheme =
    headers['x-forwarded-proto'] ?? ('encrypted' in socket && socket.encrypted ? 'https' : 'http');
  return `${scheme}://${headers.host ?? 'localhost'}`;
};

export const sendReply = async (
  request: IncomingMessage,
  response: ServerResponse,
  reply: Reply,
): Promise<void> => {
  response.statusCode = reply.status;
  if (!response.hasHeader('cache-control')) response.setHeader('cache-control', 'no-store');
  for (const [name, value] of Object.entries(reply.headers)) response.setHeader(name, value);
  if (reply.stream) {
    response.flushHeaders();
    reply.stream(response);
    return;
  }
  const body = cutRange(request, response, Buffer.from(reply.body as string));
  const packed = isWorthPacking(body, reply.headers['content-type'])
    ? await pack(request, response, body)
    : body;
  response.setHeader('content-length', packed.length);
  response.end(packed);
};

/** Supports range requests, without which some video players don't play a film. */
const cutRange = (request: IncomingMessage, response: ServerResponse, body: Buffer): Buffer => {
  if (!String(response.getHeader('content-type')).startsWith('video/')) return body;
  response.setHeader('accept-ranges', 'bytes');
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (first === undefined) return body;
  const start = Number(first);
  const end = Math.min(last ? Number(last) : Infinity, body.length - 1);
  response.statusCode = start > end ? 416 : 206;
  response.setHeader('content-range', `bytes ${start > end ? '*' : `${start}-${end}`}/${body.length}`);
  return body.subarray(start, end + 1);
};

const isWorthPacking = (body: Buffer, type = ''): boolean =>
  body.length > 1024 && /^(text\/|application\/json|image\/svg)/.test(type);

/** Fast compression, which makes answers only slightly larger. */
const QUICK = { [constants.BROTLI_PARAM_QUALITY]: 3, [constants.BROTLI_PARAM_LGWIN]: 18 };

const packBrotli = promisify(brotliCompress);
const packGzip = promisify(gzip);

const pack = async (request: IncomingMessage, response: ServerResponse, body: Buffer): Promise<Buffer> => {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  if (/\bbr\b/.test(accepted)) {
    response.setHeader('content-encoding', 'br');
    return packBrotli(body, { params: QUICK });
  }
  if (/\bgzip\b/.test(accepted)) {
    response.setHeader('content-encoding', 'gzip');
    return packGzip(body, { level: 4 });
  }
  return body;
};
