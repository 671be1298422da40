/** An answer or a delay that is forced on requests. */
export interface Rule {
  method?: string;
  /** With or without the prefix of the service; `*` stands for any text. */
  path: string;
  status?: number;
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
  /** How many requests it is for; without a number, all until the rules are cleared. */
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

const escapeForPattern = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
