import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { commonTexts } from '@/localization/texts/commonTexts';

/**
 * Orders carry ISO texts or, older ones, milliseconds wrapped in other characters, which may tell a time zone:
 * "/Date(1617413795749+0000)/". A date that can't be read is "".
 */
export function prettifyOvcApiDate(text: string): string {
  const [milliseconds] = /\d{11,}/.exec(text) ?? [];
  const date = milliseconds ? new Date(Number(milliseconds)) : parseISO(text);
  return isValid(date) ? format(date, commonTexts.dateFormat) : '';
}
