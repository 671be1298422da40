import { Linking } from 'react-native';

import { IOS } from '@/platform/device';

import { emailLink, phoneLink } from './links';
import type { Contact } from './types';

export const contact: Contact = {
  composeEmail: email => Linking.openURL(emailLink(email)),
  // Android opens its dialler, where the shopper starts the call; iOS must be told to ask first.
  dial: phoneNumber => Linking.openURL(phoneLink(IOS ? 'telprompt' : 'tel', phoneNumber)),
  openOutside: url => Linking.openURL(url),
};
