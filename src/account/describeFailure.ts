import { isAxiosError } from 'axios';

import { errorTexts } from '@/localization/texts/errorTexts';

type Refusal = { errors?: { message?: string }[] };

/** Refusals that speak of what was sent. The others are about the app, and their words for its developers. */
const ABOUT_THE_FORM = [400, 409, 422];

/** What a shopper is told of a failed request: that the shop was out of reach, or the platform's own objection. */
export function describeFailure(error: unknown, otherwise: string = errorTexts.genericAPIError): string {
  if (!isAxiosError<Refusal>(error)) return otherwise;
  if (!error.response) return errorTexts.shopUnreachable;
  const { status, data } = error.response;
  return (ABOUT_THE_FORM.includes(status) && data?.errors?.[0]?.message) || otherwise;
}
