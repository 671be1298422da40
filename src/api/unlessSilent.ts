import { withTimeLimit } from '@/utils/withTimeLimit';

/** In ms. Longer than a single answer takes on a slow line. */
const LONGEST_SILENCE = 12000;

let answers = 0;
/** For every answer of the platform, whatever it says. */
export const noteAnswer = () => void (answers += 1);

/**
 * The result of work that needs the platform, or that of `otherwise` once the platform doesn't answer anything any more. On
 * a slow line the work may take as long as it wants.
 */
export async function unlessSilent<Value, Otherwise>(
  work: Promise<Value>,
  otherwise: () => Otherwise,
): Promise<Value | Awaited<Otherwise>> {
  const ending = work.then(value => ({ value }));
  for (;;) {
    const answersBefore = answers;
    const end = await withTimeLimit(ending, LONGEST_SILENCE, () => undefined);
    if (end) return end.value;
    if (answers === answersBefore) return await otherwise();
  }
}
