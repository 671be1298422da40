import { parseError } from '@/api/errors/parseError';
import type { ParsedError } from '@/api/errors/parseError';
import { stripSensitiveData, stripSensitiveDataFromObject } from '@/api/errors/stripSensitiveData';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { CancelledError, getStatus } from '@/platform/http';
import { withoutSecrets } from '@/utils/secrets';

import { Bugsnag } from './Bugsnag';
import { getCrashReportContext } from './context';
import type { CrashReportContext } from './context';

type Options = {
  error: unknown;
  /** Names what failed, by convention the call or operation. */
  customMessage?: string;
  extraData?: Record<string, unknown>;
};

/** Calls that send the shopper's login. Their reports never include the request or the answer. */
export const SENSITIVE_CUSTOM_MESSAGES = new Set([
  'fetchRegisteredUserProfile',
  'postRegisteredUser',
  'postRegisteredToken',
]);

const DENIED = 'Authorization has been denied for this request.';
const SENSITIVE_TEXT = /password|cardcvv/i;

/** Returns `otherwise` if `act` throws, since reporting an error must not throw another one. */
function attempt<Result>(act: () => Result, otherwise: Result): Result {
  try {
    return act();
  } catch {
    return otherwise;
  }
}

/** Undefined for records with circular references. */
const toJson = (value: unknown) => attempt(() => JSON.stringify(value), '');

function toReportedValue(value: unknown): unknown {
  if (typeof value === 'string') return stripSensitiveData(value);
  if (typeof value === 'number') return String(value);
  return typeof value === 'object' ? attempt(() => toJson(stripSensitiveDataFromObject(value)), '') : value;
}

const mapValues = (record: Record<string, unknown>, change: (value: unknown) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));

function whereTheAppStands() {
  const context = getCrashReportContext();
  const ask = <Answer>(question: (known: CrashReportContext) => Answer, otherwise: Answer) =>
    context ? attempt(() => question(context), otherwise) : otherwise;
  return {
    locale: getLanguage(),
    catalogRegion: getCatalogRegion(),
    bagId: ask(({ getBagId }) => getBagId(), ''),
    currentRouteName: ask(({ getCurrentRouteName }) => getCurrentRouteName(), ''),
    ipAddress: ask(({ getPublicIp }) => getPublicIp(), null) ?? 'null',
    isNewCheckout: String(ask(({ getIsNewCheckout }) => getIsNewCheckout(), false)),
  };
}

function whatFailed(parsed: ParsedError | undefined) {
  const sent = parsed?.response ? toJson(parsed.request?.body) : undefined;
  return {
    requestURL: (parsed?.response && parsed.request?.url) || 'No requestURL available',
    requestData: stripSensitiveData(sent ?? 'No requestData available'),
    errorMessage: parsed?.errorMessage || 'No errorMessage available',
    errorCode: parsed?.errorCode || 'No errorCode available',
    parsedError: parsed ? toJson(parsed) : '',
  };
}

function makeSection({ error, customMessage, extraData = {} }: Options & { customMessage: string }) {
  const parsed = parseError(error);
  const failure = whatFailed(parsed);
  const extra = mapValues(extraData, toReportedValue);
  const isSensitive =
    SENSITIVE_CUSTOM_MESSAGES.has(customMessage) ||
    SENSITIVE_TEXT.test([failure.parsedError, ...Object.values(extra)].join());

  const name = { customMessage: parsed?.customMessage || customMessage };

  const section = {
    ...name,
    ...whereTheAppStands(),
    ...(isSensitive ? mapValues(extra, () => '') : extra),
    ...name,
    orderId: parsed?.orderId,
    ...failure,
    ...(isSensitive && { requestData: '', parsedError: '' }),
  };
  return withoutSecrets(section);
}

/** Reports a caught error, and returns it so that it can be rethrown. Never throws itself. */
export function bugsnagHandleError({ error, customMessage = '', extraData }: Options): unknown {
  if (error instanceof CancelledError) return error;

  const section = attempt(() => makeSection({ error, customMessage, extraData }), undefined) ?? {
    customMessage,
  };
  const errorMessage = 'errorMessage' in section ? String(section.errorMessage) : '';
  const isDenied = errorMessage === DENIED || getStatus(error) === 401;
  if (isDenied) attempt(() => getCrashReportContext()?.onAuthorizationDenied(), undefined);
  if (!/invalid username/i.test(errorMessage)) Bugsnag.notify({ error, section });
  return error;
}
