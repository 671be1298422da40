import { isCancel } from 'axios';

import { parseError } from '@/api/errors/parseError';
import type { ParsedError } from '@/api/errors/parseError';
import { stripSensitiveData, stripSensitiveDataFromObject } from '@/api/errors/stripSensitiveData';
import { getCatalogRegion, getLanguage } from '@/localization/locale';

import { Bugsnag } from './Bugsnag';
import { getCrashReportContext } from './context';

type Options = {
  error: unknown;
  /** Names what failed, by convention the call or operation. */
  customMessage?: string;
  extraData?: Record<string, unknown>;
};

/** Calls that carry the shopper's login: their reports never hold what was sent or answered. */
export const SENSITIVE_CUSTOM_MESSAGES = new Set([
  'fetchRegisteredUserProfile',
  'postRegisteredUser',
  'postRegisteredToken',
]);

const DENIED = 'Authorization has been denied for this request.';
const SENSITIVE_TEXT = /password|cardcvv/i;
const SECRET_HEADERS = ['authorization', 'x-api-key'];

function toJson(value: unknown): string {
  try {
    return JSON.stringify(value, (key, entry) => (SECRET_HEADERS.includes(key.toLowerCase()) ? undefined : entry));
  } catch {
    return ''; // A record that holds itself.
  }
}

function toReportedValue(value: unknown): unknown {
  if (typeof value === 'string') return stripSensitiveData(value);
  if (typeof value === 'number') return String(value);
  return typeof value === 'object' ? toJson(stripSensitiveDataFromObject(value)) : value;
}

const mapValues = (record: Record<string, unknown>, change: (value: unknown) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));

function whereTheAppStands() {
  const context = getCrashReportContext();
  return {
    locale: getLanguage(),
    catalogRegion: getCatalogRegion(),
    bagId: context?.getBagId() ?? '',
    currentRouteName: context?.getCurrentRouteName() ?? '',
    ipAddress: context?.getPublicIp() ?? 'null',
    isNewCheckout: String(context?.getIsNewCheckout() ?? false),
  };
}

function whatFailed(parsed: ParsedError | undefined, isSensitive: boolean, parsedText: string) {
  const sent = parsed?.response?.config?.data;
  return {
    requestURL: (parsed?.request as { responseURL?: string })?.responseURL || 'No requestURL available',
    requestData: isSensitive ? '' : stripSensitiveData(String(sent ?? 'No requestData available')),
    errorMessage: parsed?.errorMessage || 'No errorMessage available',
    errorCode: parsed?.errorCode || 'No errorCode available',
    parsedError: isSensitive ? '' : parsedText,
  };
}

/** Reports a failure that the app has caught, and gives it back to be thrown on. It never fails itself. */
export function bugsnagHandleError({ error, customMessage = '', extraData = {} }: Options): unknown {
  if (isCancel(error)) return error;

  const parsed = parseError(error);
  const parsedText = parsed ? toJson(parsed) : '';
  const extra = mapValues(extraData, toReportedValue);
  const isSensitive =
    SENSITIVE_CUSTOM_MESSAGES.has(customMessage) || SENSITIVE_TEXT.test([parsedText, ...Object.values(extra)].join());

  if (parsed?.errorMessage === DENIED) getCrashReportContext()?.onAuthorizationDenied();
  if (/invalid username/i.test(parsed?.errorMessage ?? '')) return error;

  const section = {
    customMessage,
    ...whereTheAppStands(),
    ...(isSensitive ? mapValues(extra, () => '') : extra),
    orderId: parsed?.orderId,
    ...whatFailed(parsed, isSensitive, parsedText),
  };
  section.customMessage = parsed?.customMessage || customMessage;
  Bugsnag.notify({ error, section });
  return error;
}
