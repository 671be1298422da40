import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { unread } from '@/api/shapes';
import type { LocaleRegions } from '@/localization/locale';
import { sendHttp } from '@/platform/http';
import { settings } from '@/platform/settings';

import type { GuestProfile, NewPassword, RegisteredProfile } from './types';

const { account } = constants.url_paths;

/** Guest creation waits for this service, so it may not take for ever. */
const IP_TIME_LIMIT = 10000;

export async function fetchIp(): Promise<string> {
  const { data } = await sendHttp({ url: settings.IP_ECHO_URL, timeout: IP_TIME_LIMIT });
  return String(data);
}

/** The platform makes users without a region of their own: these two go without its headers. */
const headers = {};

export const postGuestUser = (guest: { ip: string; countryCode: LocaleRegions }) =>
  request({
    name: 'postGuestUser',
    method: 'POST',
    path: account.createGuest,
    body: guest,
    headers,
    answer: unread<GuestProfile>(),
  });

export type RegistrationRecord = {
  firstName: string;
  lastName: string;
  name: string;
  email: string;
  password: string;
  username: string;
  countryCode: LocaleRegions;
  receiveNewsletters: false;
};

export const postRegisteredUser = (record: RegistrationRecord) =>
  request({
    name: 'postRegisteredUser',
    method: 'POST',
    path: account.createRegisteredUser,
    body: record,
    headers,
    answer: unread<RegisteredProfile>(),
  });

export const fetchRegisteredUserProfile = () =>
  request({
    name: 'fetchRegisteredUserProfile',
    path: account.details,
    answer: unread<RegisteredProfile>(),
  });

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
    answer: unread<Partial<RegisteredProfile>>(),
  });

export const postNewPassword = (change: NewPassword) =>
  request({ name: 'postNewPassword', method: 'POST', path: account.postNewPassword, body: change });
