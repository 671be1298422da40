import { Linking } from 'react-native';

import { IOS } from '@/platform/device';

import { emailLink, phoneLink } from './links';
import type { Contact } from './types';

export const contact: Contact = {
  async composeEmail(email) {
    const { composeAsync, isAvailableAsync } = await import('expo-mail-composer');
    if (!(await isAvailableAsync())) return Linking.openURL(emailLink(email));
    const { to, cc, bcc, subject, body } = email;
    await composeAsync({ recipients: to, ccRecipients: cc, bccRecipients: bcc, subject, body });
  },
  // Android opens its dialler, where the shopper starts the call; iOS must be told to ask first.
  dial: phoneNumber => Linking.openURL(phoneLink(IOS ? 'telprompt' : 'tel', phoneNumber)),
  openOutside: url => Linking.openURL(url),
};
