import { isRecord } from '../input.ts';
import { Reply } from '../router.ts';

/** A rule for requests. With only a status or body, the rule answers in place of the platform, which does nothing. */
export interface Rule {
  method?: string;
  /** With or without the prefix of the service; `*` stands for any text. */
  path: string;
  status?: number;
  body?: unknown;
  /** The request is carried out, and status and body are merged into its answer. Errors stay unchanged. */
  overlay?: boolean;
  /** The request is carried out, but the connection is closed before the answer. */
  lost?: boolean;
  /** Milliseconds before anything is done. */
  delay?: number;
  /** Milliseconds after the answer until the request is carried out all the same. */
  late?: number;
  /** The number of requests to which it applies. By default all, until the rules are cleared. */
  times?: number;
}

export class Rules {
  #rules: { rule: Rule; left: number; matches: (path: string) => boolean }[] = [];

  add(rule: Rule): void {
    const pattern = new RegExp(`^${rule.path.split('*').map(escapeForPattern).join('.*')}$`);
    this.#rules.push({ rule, left: rule.times ?? Infinity, matches: path => pattern.test(path) });
  }

  /** The first rule for a request; one that is used up makes room for the next. */
  take(method: string, paths: string[]): Rule | undefined {
    const found = this.#rules.find(
      ({ rule, left, matches }) =>
        left > 0 && (!rule.method || rule.method.toUpperCase() === method) && paths.some(matches),
    );
    if (found) found.left -= 1;
    return found?.rule;
  }

  all(): Rule[] {
    return this.#rules.filter(({ left }) => left > 0).map(({ rule }) => rule);
  }

  clear(): void {
    this.#rules = [];
  }
}

/** The answer that a rule gives in place of the platform's. */
export const forcedReply = (rule: Rule): Reply | undefined =>
  !rule.overlay && !rule.lost && (rule.status !== undefined || 'body' in rule)
    ? Reply.json(rule.body, rule.status)
    : undefined;

/** What a rule makes of the platform's own answer. */
export const changedReply = (rule: Rule, reply: Reply): Reply => {
  const { status = reply.status, lost, overlay } = rule;
  // The headers are sent, because browsers repeat a request automatically if the connection ends before them.
  if (lost) return new Reply({ status: reply.status, stream: response => response.destroy() });
  if (!overlay || reply.status >= 400) return reply;
  const isJson = reply.headers['content-type']?.startsWith('application/json');
  if (!('body' in rule) || !isJson) return new Reply({ ...reply, status });
  return Reply.json(layOver(JSON.parse(String(reply.body)), rule.body), status);
};

/** Merges records field by field. Lists are replaced. */
const layOver = (under: unknown, over: unknown): unknown => {
  if (!isRecord(under) || !isRecord(over)) return over;
  const fields = Object.entries(over).map(([name, value]) => [name, layOver(under[name], value)]);
  return { ...under, ...Object.fromEntries(fields) };
};

const escapeForPattern = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
