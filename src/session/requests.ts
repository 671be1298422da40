import { sendCall } from '@/api/client';
import { constants } from '@/api/constants';
import { toPhoneTime } from '@/api/platformTime';
import { request } from '@/api/request';
import { maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { postRegisteredToken } from '@/api/tokens/requests';
import type { LocaleRegions } from '@/localization/locale';
import { sendHttp } from '@/platform/http';
import { settings } from '@/platform/settings';

const { account } = constants.url_paths;

export const credentialsShape = record({ email: text, password: text });
export type Credentials = ValueOf<typeof credentialsShape>;

/** An anonymous user of the platform for this device, with its own bag and wishlist. */
export const guestShape = record({
  id: number,
  /** A date-time text. */
  expiryDate: text,
  bagId: text,
  wishlistId: orElse(text, ''),
});
export type GuestProfile = ValueOf<typeof guestShape>;

/** The account of a signed-in shopper. */
export const accountShape = record({
  id: number,
  email: text,
  /** First and last name in one text. */
  name: orElse(text, ''),
  phoneNumber: maybe(text),
  bagId: text,
  wishlistId: orElse(text, ''),
});
export type RegisteredProfile = ValueOf<typeof accountShape>;

/** Limited, because new guests and payments wait for this service, and a firewall may swallow what is sent to it. */
const IP_TIME_LIMIT = 4000;

const IP_ADDRESS = /^[\da-f]*[.:][\da-f.:]+$/i;

/** Fails too if the answer is something else, such as the login page of a network. */
export async function fetchIp(): Promise<string> {
  const { data } = await sendHttp({ url: settings.IP_ECHO_URL, timeout: IP_TIME_LIMIT });
  const address = String(data).trim();
  if (!IP_ADDRESS.test(address)) throw new Error('No IP address');
  return address;
}

/** The platform makes users without a region of their own: these two go without its headers. */
const headers = {};

export async function postGuestUser(body: { ip: string; countryCode: LocaleRegions }): Promise<GuestProfile> {
  const path = account.createGuest;
  const guest = await request({
    name: 'postGuestUser',
    method: 'POST',
    path,
    body,
    headers,
    answer: guestShape,
  });
  return { ...guest, expiryDate: toPhoneTime(guest.expiryDate) };
}

type RegistrationRecord = Credentials & {
  firstName: string;
  lastName: string;
  name: string;
  username: string;
  countryCode: LocaleRegions;
  receiveNewsletters: false;
};

export const postRegisteredUser = (registration: RegistrationRecord) =>
  request({
    name: 'postRegisteredUser',
    method: 'POST',
    path: account.createRegisteredUser,
    body: registration,
    headers,
    answer: accountShape,
  });

const accountCall = { name: 'fetchRegisteredUserProfile', path: account.details, answer: accountShape };

export const fetchRegisteredUserProfile = () => request(accountCall);

/** Returns the account of a shopper who is about to sign in, and a token for it. */
export async function fetchAccount({ email, password }: Credentials) {
  const token = await postRegisteredToken(email, password);
  return { token, profile: await sendCall(accountCall, token.accessToken) };
}

/** The fields that the account screen lets a shopper change, with the current password to confirm. */
export type ProfilePatch = Partial<RegisteredProfile> & {
  firstName?: string;
  lastName?: string;
  username?: string;
  password?: string;
  currentPassword?: string;
};

export const patchRegisteredUserProfile = (userId: number, patch: ProfilePatch) =>
  request({
    name: 'patchRegisteredUserProfile',
    method: 'PATCH',
    path: account.patchRegisteredUserProfile(userId),
    body: patch,
  });

export type NewPassword = { username: string; oldPassword: string; newPassword: string; userId: number };

export const postNewPassword = (change: NewPassword) =>
  request({ name: 'postNewPassword', method: 'POST', path: account.postNewPassword, body: change });
