import { useCallback, useState } from 'react';

import { getLanguage } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { HttpError } from '@/platform/http';

/** Where the shopper was asked for a login. It decides where a login or a new account leads. */
export type LoginContext = 'ONBOARDING' | 'CHECKOUT' | 'CART';

/** What the shopper was doing there is over; elsewhere it goes on. */
export const leadsHome = (context?: LoginContext) => context === 'ONBOARDING' || context === 'CHECKOUT';

/** The texts of a form whose screen keeps them, and the operation that its inputs report to. */
export function useFormValues<Values extends Record<string, string>>(initialValues: Values) {
  const [values, setValues] = useState(initialValues);
  const changeText = useCallback(
    (text: string, stateKey: string) => setValues(last => ({ ...last, [stateKey]: text })),
    [],
  );
  return { values, changeText };
}

type Refusal = { errors?: { message?: string }[] };

type Texts = {
  otherwise?: string;
  /** When the platform refuses what was sent, in words that don't help. */
  refused?: string;
};

/** The platform may object in another language than the app's. */
const isReadable = (objection: string) => /\p{Script=Han}/u.test(objection) === (getLanguage() === 'zh');

/** What a shopper is told of a failed request: that the shop was out of reach, or the platform's own objection. */
export function describeFailure(
  error: unknown,
  { otherwise = errorTexts.genericAPIError, refused = otherwise }: Texts = {},
): string {
  if (!(error instanceof HttpError)) return otherwise;
  if (!error.response) return errorTexts.shopUnreachable;

  const { status } = error.response;
  const data = error.response.data as Refusal | undefined;
  if (status === 409) return errorTexts.emailTaken;
  // Other refusals are about the app, and their words for its developers.
  if (status !== 400 && status !== 422) return otherwise;
  const objection = data?.errors?.[0]?.message;
  return objection && isReadable(objection) ? objection : refused;
}
