import type { Language } from './types.ts';

/**
 * An error in the format of the platform. The body must not contain a `status`, because clients handle such bodies
 * differently.
 */
export class PlatformError extends Error {
  readonly status: number;
  readonly code: number;
  /** For errors that shoppers read. */
  readonly chinese: string;

  constructor(status: number, code: number, message: string, chinese = message) {
    super(message);
    this.status = status;
    this.code = code;
    this.chinese = chinese;
  }

  bodyIn(language: Language): unknown {
    const message = language === 'zh-CN' ? this.chinese : this.message;
    return { errors: [{ code: this.code, message, developerMessage: this.message }] };
  }
}

export const badRequest = (message: string, code = 400): PlatformError =>
  new PlatformError(400, code, message);

export const notFound = (what: string): PlatformError =>
  new PlatformError(404, 404, `${what} was not found.`);

/** Clients recognise a rejected token by exactly this text. */
export const accessDenied = (): PlatformError =>
  new PlatformError(401, 401, 'Authorization has been denied for this request.');
