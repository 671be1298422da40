import { useCallback, useState } from 'react';

import { getObjection } from '@/api/errors/parseError';
import { getLanguage } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { HttpError } from '@/platform/http';

/** The place where the shopper was asked to log in. It decides where a login or registration leads. */
export type LoginContext = 'ONBOARDING' | 'CHECKOUT' | 'CART';

/** These two places are finished after a login, so it leads home. Elsewhere the shopper continues where they were. */
export const leadsHome = (context?: LoginContext) => context === 'ONBOARDING' || context === 'CHECKOUT';

/** The state of a form whose values are kept by its screen, with the `onChangeText` handler for its inputs. */
export function useFormValues<Values extends Partial<Record<string, string>>>(initialValues: Values) {
  const [values, setValues] = useState(initialValues);
  const changeText = useCallback(
    (text: string, stateKey: string) => setValues(last => ({ ...last, [stateKey]: text })),
    [],
  );
  return { values, changeText };
}

type Texts = {
  otherwise?: string;
  /** Used when the platform rejects the input without a readable reason. */
  refused?: string;
};

/** The platform's message may be in another language than the app. */
const isReadable = (objection: string) => /\p{Script=Han}/u.test(objection) === (getLanguage() === 'zh');

/**
 * The message for a failed request: that the shop can't be reached, the platform's own message about the input, or a
 * general text.
 */
export function describeFailure(
  error: unknown,
  { otherwise = errorTexts.genericAPIError, refused = otherwise }: Texts = {},
): string {
  if (!(error instanceof HttpError)) return otherwise;
  if (!error.response) return errorTexts.shopUnreachable;

  const { status } = error.response;
  if (status === 409) return errorTexts.emailTaken;
  // Other status codes carry technical messages, which are not for shoppers.
  if (status !== 400 && status !== 422) return otherwise;
  const objection = getObjection(error)?.message;
  return objection && isReadable(objection) ? objection : refused;
}
