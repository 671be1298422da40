import { HttpError } from '@/platform/http';
import type { HttpRequest, HttpResponse } from '@/platform/http';
import { withoutSecrets } from '@/utils/secrets';

/** A failed call in one form, whatever body the platform answered with. */
export type ParsedError = {
  errorMessage?: string | null;
  errorCode?: string | number | null;
  /** Of a failure that the app raised itself, with a JSON text as its message. */
  customMessage?: string;
  developerMessage?: string;
  orderId?: number;
  /** What was sent. */
  request?: Omit<HttpRequest, 'signal' | 'timeout'> | null;
  response?: HttpResponse | null;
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

function parseHttpFailure({ message, request, response }: HttpError): ParsedError & { message: string } {
  const { url, method, headers = {}, body } = request;
  return {
    message,
    request: { url, method, headers: withoutSecrets(headers), body },
    response,
    ...getMessageAndCodeFromOVCData(response?.data as Body),
  };
}

function readJson(text: unknown): Record<string, unknown> | null {
  try {
    return JSON.parse(text as string);
  } catch {
    return null;
  }
}

/** Undefined for errors that are neither a failed request nor have a JSON message. */
export function parseError(failure: unknown): ParsedError | undefined {
  if (failure instanceof HttpError) return parseHttpFailure(failure);

  const message = readJson((failure as Error | undefined)?.message);
  if (message === null) return undefined;
  return {
    customMessage: message.customMessage as string,
    developerMessage: message.developerMessage as string,
    orderId: message.orderId as number,
    errorMessage: null,
    errorCode: null,
    request: null,
    response: null,
  };
}

/** What the platform says of a failure. Undefined if it says nothing. */
export function getObjection(failure: unknown): ErrorEntry | undefined {
  const body = failure instanceof HttpError ? (failure.response?.data as Body) : undefined;
  if (body && isOVCErrorData(body)) return { message: body.errorMessage as string };
  return Array.isArray(body?.errors) ? (body.errors as ErrorEntry[])[0] : undefined;
}

/** The platform may report a failure under a success status. */
export const isOVCErrorAs201 = (response?: { data?: unknown }): boolean =>
  (response?.data as { status?: unknown } | null | undefined)?.status === 'Error';
