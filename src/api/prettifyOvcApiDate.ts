import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { commonTexts } from '@/localization/texts/commonTexts';

/** Orders carry ISO texts or, older ones, milliseconds wrapped in other characters: "/Date(1617413795749)/". */
export function prettifyOvcApiDate(text: string): string {
  const date = parseISO(text);
  return format(isValid(date) ? date : Number(text.replace(/\D/g, '')), commonTexts.dateFormat);
}
