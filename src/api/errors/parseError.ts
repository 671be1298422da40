import { isAxiosError } from 'axios';
import type { AxiosError, AxiosResponse } from 'axios';

/** A failed call in one form, whatever body the platform answered with. */
export type ParsedError = {
  errorMessage?: string | null;
  errorCode?: string | number | null;
  /** Of a failure that the app raised itself, with a JSON text as its message. */
  customMessage?: string;
  developerMessage?: string;
  orderId?: number;
  response?: Partial<AxiosResponse> | null;
  config?: Record<string, unknown> | null;
  request?: unknown;
};

type MessageAndCode = Pick<ParsedError, 'errorMessage' | 'errorCode'>;
type Body = Record<string, unknown> | null | undefined;
type ErrorEntry = { code?: string | number; message?: string; developerMessage?: string };

const isOVCErrorData = (body: NonNullable<Body>) => body.success === false && body.errorCode !== undefined;
const isOVCError2Data = (body: NonNullable<Body>) => String(body.status).includes('40');
const isOVCErrorDataArray = (body: NonNullable<Body>): body is { errors: [ErrorEntry] } => {
  const [first] = Array.isArray(body.errors) ? (body.errors as ErrorEntry[]) : [];
  return !!first && !!(first.code || first.developerMessage);
};

function getMessageAndCodeFromOVCData(body: Body): MessageAndCode {
  if (body && typeof body === 'object') {
    if (isOVCErrorData(body)) {
      return { errorMessage: body.errorMessage as string, errorCode: String(body.errorCode) };
    }
    if (isOVCError2Data(body)) {
      return { errorMessage: JSON.stringify(body.errors), errorCode: String(body.traceId ?? body.status) };
    }
    if (isOVCErrorDataArray(body)) {
      const [{ message, developerMessage, code }] = body.errors;
      return { errorMessage: message || developerMessage, errorCode: code };
    }
  }
  return { errorMessage: 'No errorMessage found', errorCode: 'No errorCode found' };
}

const SECRET_HEADERS = ['authorization', 'x-api-key'];

/** A copy of a request's configuration whose headers open nothing. */
function withoutSecretHeaders(config: object | undefined): Record<string, unknown> | undefined {
  if (!config) return undefined;
  const headers = Object.entries((config as { headers?: object }).headers ?? {});
  return {
    ...config,
    headers: Object.fromEntries(headers.filter(([name]) => !SECRET_HEADERS.includes(name.toLowerCase()))),
  };
}

function parseHttpFailure(failure: AxiosError<Body>): ParsedError {
  const { config, request, response } = failure;
  return {
    ...failure,
    config: withoutSecretHeaders(config),
    // Of the request object only the final address is read; the object itself holds the headers.
    request: request && { responseURL: request.responseURL },
    response: response && {
      status: response.status,
      headers: response.headers,
      data: response.data,
      config: withoutSecretHeaders(response.config) as AxiosResponse['config'] | undefined,
    },
    ...getMessageAndCodeFromOVCData(response?.data),
  };
}

function readJson(text: unknown): Record<string, unknown> | null {
  try {
    return JSON.parse(text as string);
  } catch {
    return null;
  }
}

/** Nothing for a failure that is neither a failed request nor carries a JSON message. */
export function parseError(failure: unknown): ParsedError | undefined {
  if (isAxiosError<Body>(failure)) return parseHttpFailure(failure);

  const message = readJson((failure as Error | undefined)?.message);
  if (message === null) return undefined;
  return {
    customMessage: message.customMessage as string,
    developerMessage: message.developerMessage as string,
    orderId: message.orderId as number,
    errorMessage: null,
    errorCode: null,
    response: null,
    config: null,
  };
}

/** The platform may report a failure under a success status. */
export const isOVCErrorAs201 = (response?: { data?: unknown }): boolean =>
  (response?.data as { status?: unknown } | null | undefined)?.status === 'Error';
