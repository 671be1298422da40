import { withTimeLimit } from '@/utils/withTimeLimit';

/** In ms. Longer than a single answer takes on a slow line. */
const LONGEST_SILENCE = 12000;

let lastAnswer = 0;
/** For every answer of the platform, whatever it says. */
export const noteAnswer = () => void (lastAnswer = performance.now());

/** The platform doesn't answer anything any more. */
export class SilenceError extends Error {
  readonly name = 'SilenceError';
}

/** Gives up work that needs the platform once that is silent. On a slow line the work may take as long as it wants. */
export async function unlessSilent<Value>(work: Promise<Value>): Promise<Value> {
  const ending = work.then(value => ({ value }));
  for (let since = performance.now(); ; since = lastAnswer) {
    const end = await withTimeLimit(ending, since + LONGEST_SILENCE - performance.now(), () => undefined);
    if (end) return end.value;
    if (lastAnswer <= since) throw new SilenceError('The platform is silent');
  }
}
