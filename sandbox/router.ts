import type { IncomingHttpHeaders, ServerResponse } from 'node:http';

import type { Currency, Language, Region } from './types.ts';

/**
 * Routes of the local platform. A resource registers its paths on the router it is given:
 *
 *   router.get('/commerce/v1/bags/:bagId', ({ params }) => findBag(params.bagId));
 *
 * A handler returns what becomes the JSON answer, or a `Reply` for any other status or content; it throws a
 * `PlatformError` to refuse. A path may end in `*`, which matches the rest (`params['*']`).
 */
export interface Router {
  get: Register;
  post: Register;
  put: Register;
  patch: Register;
  delete: Register;
  /** The same routes below a prefix, with other defaults. */
  under: (prefix: string, options?: RouteOptions) => Router;
}

type Register = <Path extends string>(
  path: Path,
  handler: Handler<ParamNames<Path>>,
  options?: RouteOptions,
) => void;

interface RouteOptions {
  /**
   * Who may call: `open` everybody, `token` whoever carries a valid token (the default under the platform),
   * `member` a registered shopper only.
   */
  access?: 'open' | 'token' | 'member';
}

export type Handler<Names extends string = string> = (request: SandboxRequest<Names>) => unknown;

type ParamNames<Path extends string> = Path extends `${infer Head}/${infer Tail}`
  ? ParamNames<Head> | ParamNames<Tail>
  : Path extends `:${infer Name}`
    ? Name
    : Path extends '*'
      ? '*'
      : never;

export interface SandboxRequest<Names extends string = string> {
  method: string;
  /** Without the prefix of the router that the route was registered on. */
  path: string;
  params: Record<Names, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** The JSON body; an empty record when there was none. */
  body: Record<string, unknown>;
  /** Scheme and host under which the client reached this server. */
  origin: string;
  /** The client's address. */
  ip: string;
  locale: RequestLocale;
  /** Whom the token names; absent on open routes that were called without one. */
  caller: Caller | undefined;
}

export interface RequestLocale {
  region: Region;
  language: Language;
  currency: Currency;
}

/** `base`: the app itself, before it has a guest. */
export type Caller = { kind: 'base' } | { kind: 'guest' | 'member'; userId: number };

export class Reply {
  readonly status: number;
  readonly body: string | Uint8Array;
  readonly headers: Record<string, string>;
  /** Keeps the connection and writes to it until the client leaves. */
  readonly stream: ((response: ServerResponse) => void) | undefined;

  constructor(reply: {
    status?: number;
    body?: string | Uint8Array;
    headers?: Record<string, string>;
    stream?: (response: ServerResponse) => void;
  }) {
    this.status = reply.status ?? 200;
    this.body = reply.body ?? '';
    this.headers = reply.headers ?? {};
    this.stream = reply.stream;
  }

  /** The default body is an empty record, because clients treat an empty answer as a failure. */
  static json(body: unknown = {}, status = 200): Reply {
    return new Reply({
      status,
      body: JSON.stringify(body),
      headers: { 'content-type': 'application/json; charset=utf-8' },
    });
  }

  static html(body: string, status = 200): Reply {
    return new Reply({ status, body, headers: { 'content-type': 'text/html; charset=utf-8' } });
  }
}

export interface Route {
  method: string;
  prefix: string;
  segments: string[];
  handler: Handler;
  access: NonNullable<RouteOptions['access']>;
}

interface RouteMatch {
  route: Route;
  params: Record<string, string>;
}

/** All routes of one server. More literal paths win over those with parameters, whatever came first. */
export class RouteTable {
  readonly #routes: Route[] = [];

  readonly router: Router = this.#routerFor('', 'open');

  #routerFor(prefix: string, access: Route['access']): Router {
    const register =
      (method: string): Register =>
      (path, handler, options) => {
        const segments = splitPath(prefix + path);
        this.#routes.push({
          method,
          prefix,
          segments,
          handler: handler as Handler,
          access: options?.access ?? access,
        });
        this.#routes.sort((a, b) => rank(a).localeCompare(rank(b)));
      };
    return {
      get: register('GET'),
      post: register('POST'),
      put: register('PUT'),
      patch: register('PATCH'),
      delete: register('DELETE'),
      under: (below, options) => this.#routerFor(prefix + below, options?.access ?? access),
    };
  }

  find(method: string, path: string): RouteMatch | undefined {
    const segments = splitPath(path);
    for (const route of this.#routes) {
      if (route.method !== method) continue;
      const params = matchSegments(route.segments, segments);
      if (params) return { route, params };
    }
    return undefined;
  }
}

const splitPath = (path: string): string[] => path.split('/').filter(Boolean);

/** Sorts literal segments before parameters before `*`, segment by segment. */
const rank = (route: Route): string =>
  route.segments.map(segment => (segment === '*' ? '2' : segment.startsWith(':') ? '1' : '0')).join('');

const matchSegments = (pattern: string[], actual: string[]): Record<string, string> | undefined => {
  const params: Record<string, string> = {};
  for (const [index, segment] of pattern.entries()) {
    if (segment === '*') {
      params['*'] = actual.slice(index).map(decode).join('/');
      return params;
    }
    const value = actual[index];
    if (value === undefined) return undefined;
    if (segment.startsWith(':')) params[segment.slice(1)] = decode(value);
    else if (segment !== value) return undefined;
  }
  return pattern.length === actual.length ? params : undefined;
};

const decode = (segment: string): string => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};
