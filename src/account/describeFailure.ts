import { getLanguage } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { HttpError } from '@/platform/http';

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
