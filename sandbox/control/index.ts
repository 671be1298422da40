/*
 * Puts the routes that steer the local platform under one prefix of the root router. The handlers
 * check the input and pass it on to the request log, the rules, the flags or the event stream,
 * which the caller supplies directly or in the context. Only the recorded vendor calls are kept
 * here, in a variable that the handlers share and that is lost when the process ends. A reset
 * brings all of this back to a known start.
 */
import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { badRequest } from '../errors.ts';
import { recordsIn, requiredText, textIn, wholeNumberIn } from '../input.ts';
import { changeSettings } from '../model/settings.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';
import { openLink } from '../services/deepLinks.ts';
import { changeFlags } from '../services/flags.ts';
import type { SandboxContext } from '../types.ts';
import type { RequestLog } from './requestLog.ts';
import type { Rules } from './rules.ts';
import { SAMPLE_MEMBER } from './sampleData.ts';
import { resetTo, SCENARIOS } from './scenarios.ts';

interface RecordedCall {
  service: string;
  call: string;
  data: unknown;
  at: string;
}

const LONGEST_RECORD = 5000;
/** An hour. Timers count no further than some weeks. */
const LONGEST_DELAY = 3_600_000;

/** How tests and people turn the local platform: scenarios, forced answers, flags, logs, things to open. */
export const registerControl = (
  root: Router,
  context: SandboxContext,
  { requestLog, rules }: { requestLog: RequestLog; rules: Rules },
): void => {
  const router = root.under(LOCAL_PATHS.control);
  let recorded: RecordedCall[] = [];

  router.get('/scenarios', () =>
    Object.entries(SCENARIOS).map(([name, { description }]) => ({ name, description })),
  );

  router.post('/reset', ({ body }) => {
    // A missing or empty name means the member scenario. An unknown one is answered with 400
    // before the log, the rules and the recorded calls are cleared.
    const scenario = textIn(body, 'scenario') || 'member';
    resetTo(context, scenario);
    // Spreading false adds no field, so a setting that the request leaves out isn't passed on at
    // all, rather than as undefined.
    const settings = {
      ...(body['guestMinutes'] !== undefined && { guestMinutes: wholeNumberIn(body, 'guestMinutes') }),
      ...(body['tokenSeconds'] !== undefined && { tokenSeconds: wholeNumberIn(body, 'tokenSeconds') }),
    };
    changeSettings(context, settings);
    requestLog.clear();
    rules.clear();
    recorded = [];
    return { scenario, member: SAMPLE_MEMBER };
  });

  router.get('/requests', () => requestLog.all());
  router.delete('/requests', () => requestLog.clear());

  router.get('/rules', () => rules.all());
  // Fields left out stay out of the rule, which matters for body: its mere presence forces an
  // answer, even when it is null. Only a literal true switches on overlay or lost; the text "true"
  // is ignored.
  router.post('/rules', ({ body }) => {
    rules.add({
      path: requiredText(body, 'path'),
      ...(body['method'] !== undefined && { method: requiredText(body, 'method') }),
      ...(body['status'] !== undefined && { status: wholeNumberIn(body, 'status', { min: 200, max: 599 }) }),
      ...('body' in body && { body: body['body'] }),
      ...(body['overlay'] === true && { overlay: true }),
      ...(body['lost'] === true && { lost: true }),
      ...(body['delay'] !== undefined && { delay: wholeNumberIn(body, 'delay', { max: LONGEST_DELAY }) }),
      ...(body['late'] !== undefined && { late: wholeNumberIn(body, 'late', { max: LONGEST_DELAY }) }),
      ...(body['times'] !== undefined && { times: wholeNumberIn(body, 'times', { min: 1 }) }),
    });
    return rules.all();
  });
  router.delete('/rules', () => rules.clear());

  router.post('/flags', ({ body }) => changeFlags(context, body));

  router.get('/recorded', () => recorded);
  // Without void the handler would return the new empty list as its answer.
  router.delete('/recorded', () => void (recorded = []));
  router.post('/recorded', ({ body }) => {
    const at = context.now().toISOString();
    const calls = recordsIn(body, 'calls').map(call => ({
      service: requiredText(call, 'service'),
      call: requiredText(call, 'call'),
      data: call['data'],
      at,
    }));
    // The oldest calls go first: 4,999 kept and 3 new ones make 5,002, of which the first 2 are
    // dropped.
    recorded = [...recorded, ...calls].slice(-LONGEST_RECORD);
  });

  /** Hands something to the running apps and tells in how many browsers. */
  router.post('/open', ({ body }) => {
    // One request may name several kinds. They are sent in the order of this list, not in that of
    // the body.
    const kinds = (['link', 'push', 'quickAction', 'update'] as const).filter(
      kind => body[kind] !== undefined,
    );
    if (kinds.length === 0) throw badRequest('Name a "link", "push", "quickAction" or "update" to open.');
    const told = kinds.map(kind =>
      context.events.send(kind, kind === 'link' ? openLink(context, body.link) : body[kind]),
    );
    // The same browsers get every kind, so the counts aren't added: a link and a push to two
    // browsers give 2, not 4. The check above also keeps this list from being empty, for which
    // Math.max gives -Infinity.
    return { apps: Math.max(...told) };
  });

  router.get(
    '/events',
    () =>
      new Reply({
        headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-cache, no-transform' },
        // The response is handed over to stay open for later events. The header no-transform keeps
        // anything in between from compressing, and so holding back, the stream.
        stream: response => context.events.connect(response),
      }),
  );
};
