import { settings } from '@/platform/settings';

const { APPLE_APP_IDENTIFIER, BASE_DOTCOM_URL, GOOGLE_PLAYSTORE_PACKAGE_NAME } = settings;

/** Addresses of the shop that its texts name, the same in both languages. */
export const shopContacts = {
  appStoreURL: `https://apps.apple.com/app/id${APPLE_APP_IDENTIFIER}`,
  googlePlayURL: `https://play.google.com/store/apps/details?id=${GOOGLE_PLAYSTORE_PACKAGE_NAME}&hl=en_US`,
  /** The search term follows. */
  websiteSearchURL: `${BASE_DOTCOM_URL}/search/go?w=`,
  supportEmail: settings.SUPPORT_EMAIL,
  supportPhone: settings.SUPPORT_PHONE,
  instagramURL: settings.INSTAGRAM_URL,
  /** Where a shopper asks for the account to be deleted; the account's details follow as a query. */
  privacyRequestURL: settings.PRIVACY_REQUEST_URL,
};
