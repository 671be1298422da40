import type { Email } from './types';

export function emailLink({ to, cc = [], bcc = [], subject, body }: Email): string {
  const fields = { cc: cc.join(), bcc: bcc.join(), subject, body };
  const query = Object.entries(fields).flatMap(([name, text]) =>
    text ? `${name}=${encodeURIComponent(text)}` : [],
  );
  return `mailto:${to.map(encodeURIComponent).join()}?${query.join('&')}`;
}

export const phoneLink = (scheme: 'tel' | 'telprompt', phoneNumber: string) =>
  `${scheme}:${phoneNumber.replace(/[^\d+]/g, '')}`;
