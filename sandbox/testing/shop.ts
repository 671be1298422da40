import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { SAMPLE_MEMBER } from '../control/sampleData.ts';
import type { SandboxOptions } from '../index.ts';
import { createSandbox } from '../index.ts';
import { testCatalogue } from './products.ts';

export interface Answer {
  status: number;
  /** Parsed JSON; tests look into it as they like. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any;
  headers: Headers;
}

export type Call = (request: string, body?: unknown, headers?: Record<string, string>) => Promise<Answer>;

/** A local platform on a port of its own, with the calls of an app that talks to it. */
export const openShop = async (options: SandboxOptions = {}) => {
  const sandbox = createSandbox({ storePath: ':memory:', catalogue: testCatalogue, ...options });
  const server = createServer((request, response) => {
    void sandbox.handle(request, response).then(isAnswered => isAnswered || response.writeHead(404).end());
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const callerWith =
    (token?: string, prefix = ''): Call =>
    async (request, body, headers) => {
      const [method = '', path = ''] = request.split(' ');
      const response = await fetch(origin + prefix + path, {
        method,
        redirect: 'manual',
        headers: {
          'content-type': 'application/json',
          'ov-country': 'US',
          ...(token && { authorization: `Bearer ${token}` }),
          ...headers,
        },
        ...(body !== undefined && { body: typeof body === 'string' ? body : JSON.stringify(body) }),
      });
      const text = await response.text();
      const isJson = response.headers.get('content-type')?.includes('json');
      return { status: response.status, headers: response.headers, body: isJson ? JSON.parse(text) : text };
    };

  const platform = (token?: string) => callerWith(token, LOCAL_PATHS.platform);
  const apiKey = { 'x-api-key': 'test' };
  const takeToken = async (path: string, grant: unknown): Promise<string> => {
    const { body } = await platform()(`POST /authentication/v1/${path}`, grant, apiKey);
    return body.accessToken;
  };

  /** A new guest with a token, as an app has it after its first start. */
  const guest = async () => {
    const base = platform(await takeToken('tokens', { grantType: 'client_credentials' }));
    const { body: profile } = await base('POST /account/v1/guestusers', {
      ip: '127.0.0.1',
      countryCode: 'US',
    });
    const token = await takeToken('guesttokens', { guestUserId: profile.id });
    return { profile, token, call: platform(token) };
  };

  const member = async ({ email, password } = SAMPLE_MEMBER) => {
    const token = await takeToken('tokens', { grantType: 'password', username: email, password });
    const call = platform(token);
    const { body: profile } = await call('GET /account/v1/users/me');
    return { profile, token, call };
  };

  return {
    origin,
    guest,
    member,
    /** Calls the platform without a token. */
    anybody: platform(),
    /** Calls any path under the origin. */
    call: callerWith(),
    close: () => {
      sandbox.close();
      server.close();
      server.closeAllConnections();
    },
  };
};

export type Shop = Awaited<ReturnType<typeof openShop>>;
