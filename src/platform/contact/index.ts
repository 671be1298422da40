import { commonTexts } from '@/localization/texts/commonTexts';

import { contact } from './facility';
import type { Email } from './types';

const ignore = () => undefined;

/** Opens the mail composer, with a letter to the shop's support unless told otherwise. */
export const sendEmail = ({
  to = [commonTexts.supportEmail],
  subject = '',
  body = '',
  ...copies
}: Partial<Email> = {}) => contact.composeEmail({ to, subject, body, ...copies }).catch(ignore);

export const makePhoneCall = (phoneNumber: string) => contact.dial(phoneNumber).catch(ignore);

/** Returns whether something has opened. */
export const openWebURL = (url: string): Promise<boolean> =>
  contact.openOutside(url).then(
    () => true,
    () => false,
  );
