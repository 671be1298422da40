import { emailLink, phoneLink } from './links';
import type { Contact } from './types';

export const contact: Contact = {
  // Another program opens; the page stays.
  composeEmail: async email => window.location.assign(emailLink(email)),
  dial: async phoneNumber => window.location.assign(phoneLink('tel', phoneNumber)),
  openOutside: async url => void window.open(url, '_blank', 'noopener'),
};
