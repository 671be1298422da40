import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';

import { LOCAL_PATHS } from '../config/localPlatform.ts';
import { HOST } from './address.ts';
import { catalogue as shopCatalogue, registerCatalogue } from './catalogue/index.ts';
import { startPreparing } from './catalogue/pictures/startPreparing.ts';
import { registerControl } from './control/index.ts';
import { RequestLog } from './control/requestLog.ts';
import { changedReply, forcedReply, Rules } from './control/rules.ts';
import { SAMPLE_MEMBER, SAMPLE_PROMO_CODES } from './control/sampleData.ts';
import { resetTo } from './control/scenarios.ts';
import { accessDenied, notFound, PlatformError } from './errors.ts';
import { EventHub } from './events.ts';
import { originOf, readBody, sendReply, strangerProblem } from './http.ts';
import { callerOf, dropExpiredTokens } from './model/tokens.ts';
import { PAGES } from './pages/index.ts';
import { problemPage } from './pages/layout.ts';
import { localeOf } from './regions.ts';
import { RESOURCES } from './resources/index.ts';
import type { Caller, Route, SandboxRequest } from './router.ts';
import { Reply, RouteTable } from './router.ts';
import { SERVICES } from './services/index.ts';
import { defaultStorePath, openStore } from './store.ts';
import type { Catalogue, SandboxContext } from './types.ts';

interface Sandbox {
  /** Handles a request. Returns false if it isn't for the local platform. */
  handle: (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;
  /** What a person needs to know to try the shop, line by line. */
  notes: string[];
  close: () => void;
}

export interface SandboxOptions {
  /** The file of the state, or ':memory:'. */
  storePath?: string;
  now?: () => Date;
  /** The address that the server listens on. */
  host?: string;
  /** Tests may bring a few products of their own. */
  catalogue?: Catalogue;
}

/** The local commerce platform with everything that stands around it. */
export const createSandbox = ({
  storePath = defaultStorePath(),
  now = () => new Date(),
  host = HOST,
  catalogue = shopCatalogue,
}: SandboxOptions = {}): Sandbox => {
  const context: SandboxContext = { store: openStore(storePath), now, events: new EventHub(), catalogue };
  const requestLog = new RequestLog();
  const rules = new Rules();
  const routes = new RouteTable();

  const platform = routes.router.under(LOCAL_PATHS.platform, { access: 'token' });
  for (const register of RESOURCES) register(platform, context);
  registerCatalogue(platform, context);
  for (const register of [...SERVICES, ...PAGES]) register(routes.router, context);
  registerControl(routes.router, context, { requestLog, rules });

  if (context.store.isEmpty()) resetTo(context, 'member');
  dropExpiredTokens(context);
  // Tests keep their state elsewhere. They draw what they look at.
  const stopPreparing = storePath === defaultStorePath() ? startPreparing() : undefined;

  const answer = async (request: IncomingMessage, target: Target, body: Body): Promise<Reply> => {
    const { method, fullPath, path, service } = target;
    const rule = service.name === 'control' ? undefined : rules.take(method, [path, fullPath]);
    if (rule?.delay) await wait(rule.delay);
    const forced = rule && forcedReply(rule);
    if (rule?.late) {
      void wait(rule.late).then(() => perform(request, target, body).catch(() => undefined));
      return changedReply(rule, forced ?? Reply.json());
    }
    if (forced) return forced;
    const reply = await perform(request, target, body).catch(error => refusal(error, request));
    return rule ? changedReply(rule, reply) : reply;
  };

  const perform = async (request: IncomingMessage, target: Target, body: Body): Promise<Reply> => {
    const { method, fullPath, path, query } = target;
    const match = routes.find(method, fullPath);
    if (!match) throw notFound(`${method} ${path}`);
    const caller = callerOf(context, request.headers.authorization);
    requireAccess(match.route, caller);
    const handle = () =>
      match.route.handler({
        method,
        path,
        params: match.params,
        query,
        headers: request.headers,
        body: body.read(),
        origin: originOf(request),
        ip: (request.socket.remoteAddress ?? '').replace(/^::ffff:/, ''),
        locale: localeOf(request.headers),
        caller,
      } satisfies SandboxRequest);
    // In a transaction, so that a rejected request changes nothing.
    const result = await (method === 'GET' ? handle() : context.store.transaction(handle));
    return result instanceof Reply ? result : Reply.json(result);
  };

  const handle: Sandbox['handle'] = async (request, response) => {
    const target = targetOf(request);
    if (!target) return false;
    // Clients measure with the platform's clock.
    response.setHeader('date', now().toUTCString());
    const problem = strangerProblem(request, host);
    if (problem) {
      // Ends what else the stranger sends.
      response.setHeader('connection', 'close');
      await sendReply(request, response, refusal(problem, request));
      return true;
    }
    const body = await receiveBody(request);
    const reply = await answer(request, target, body);
    if (target.service.isLogged && !reply.headers['content-type']?.startsWith('image/')) {
      requestLog.add({
        service: target.service.name,
        method: target.method,
        path: target.path,
        query: Object.fromEntries(target.query),
        headers: request.headers,
        body: body.logged,
        status: reply.status,
        at: now().toISOString(),
      });
    }
    await sendReply(request, response, reply);
    return true;
  };

  return {
    handle,
    notes: [
      `Member    ${SAMPLE_MEMBER.email}, password ${SAMPLE_MEMBER.password}`,
      `Promo     ${SAMPLE_PROMO_CODES.percentage.code}`,
    ],
    close: () => {
      stopPreparing?.();
      context.events.close();
      context.store.close();
    },
  };
};

interface Service {
  name: string;
  prefix: string;
  /** Pages are not worth a line in the log of requests. */
  isLogged: boolean;
}

const UNLOGGED = ['shopWeb', 'cardPage', 'paymentProvider', 'control'];

const SERVICES_BY_PATH: Service[] = Object.entries(LOCAL_PATHS).map(([name, prefix]) => ({
  name,
  prefix,
  isLogged: !UNLOGGED.includes(name),
}));

/** What a request is for. */
interface Target {
  service: Service;
  method: string;
  fullPath: string;
  /** Without the prefix of the service. */
  path: string;
  query: URLSearchParams;
}

const targetOf = ({ method = 'GET', url = '/' }: IncomingMessage): Target | undefined => {
  const end = url.includes('?') ? url.indexOf('?') : url.length;
  const fullPath = url.slice(0, end);
  const service = SERVICES_BY_PATH.find(
    ({ prefix }) => fullPath === prefix || fullPath.startsWith(`${prefix}/`),
  );
  return (
    service && {
      service,
      method: method === 'HEAD' ? 'GET' : method,
      fullPath,
      path: fullPath.slice(service.prefix.length) || '/',
      query: new URLSearchParams(url.slice(end)),
    }
  );
};

interface Body {
  /** The record that was sent; throws the refusal of anything else. */
  read: () => Record<string, unknown>;
  logged: unknown;
}

/** Reads the body first, so that a request that the platform refuses is in the log too. */
const receiveBody = async (request: IncomingMessage): Promise<Body> => {
  try {
    const body = await readBody(request);
    return { read: () => body, logged: body };
  } catch (error) {
    return {
      read: () => {
        throw error;
      },
      logged: null,
    };
  }
};

const requireAccess = ({ access }: Route, caller: Caller | undefined): void => {
  if (access !== 'open' && !caller) throw accessDenied();
  if (access === 'member' && caller?.kind !== 'member') throw accessDenied();
};

/** People read a page, programs the platform's error shape. */
const refusal = (error: unknown, { headers }: IncomingMessage): Reply => {
  if (!(error instanceof PlatformError)) console.error(error);
  const known =
    error instanceof PlatformError ? error : new PlatformError(500, 10001, 'Something went wrong.');
  return headers.accept?.includes('text/html')
    ? Reply.html(problemPage(known.message), known.status)
    : Reply.json(known.bodyIn(localeOf(headers).language), known.status);
};
