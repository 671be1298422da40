import axios from 'axios';

import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getPlatformHeaders } from '@/api/getPlatformHeaders';
import type { LocaleRegions } from '@/localization/locale';
import { settings } from '@/platform/settings';

import type { GuestProfile, NewPassword, RegisteredProfile } from './types';

const { headers } = constants;
const { account } = constants.url_paths;

const localized = () => ({ headers: getPlatformHeaders() });

/** Guest creation waits for this service, so it may not take for ever. */
const IP_TIME_LIMIT = 10000;

export async function fetchIp(): Promise<string> {
  const { data } = await axios.get<string>(settings.IP_ECHO_URL, { timeout: IP_TIME_LIMIT });
  return data;
}

export async function postGuestUser(guest: { ip: string; countryCode: LocaleRegions }) {
  const client = createOVCInstance({ functionName: 'postGuestUser' });
  return refuseErrorBody(
    await client.post<GuestProfile>(account.createGuest, guest, { headers: headers.json }),
  );
}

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

export async function postRegisteredUser(record: RegistrationRecord) {
  const client = createOVCInstance({ functionName: 'postRegisteredUser' });
  return refuseErrorBody(
    await client.post<RegisteredProfile>(account.createRegisteredUser, record, { headers: headers.json }),
  );
}

export async function fetchRegisteredUserProfile() {
  const client = createOVCInstance({ functionName: 'fetchRegisteredUserProfile' });
  return refuseErrorBody(await client.get<RegisteredProfile>(account.details, localized()));
}

/** The fields that the account screen lets a shopper change, with the current password to confirm. */
export type ProfilePatch = Partial<RegisteredProfile> & {
  firstName?: string;
  lastName?: string;
  username?: string;
  password?: string;
  currentPassword?: string;
};

export async function patchRegisteredUserProfile(userId: number, patch: ProfilePatch) {
  const client = createOVCInstance({ functionName: 'patchRegisteredUserProfile' });
  const path = account.patchRegisteredUserProfile(userId);
  return refuseErrorBody(await client.patch<Partial<RegisteredProfile>>(path, patch, localized()));
}

export async function postNewPassword(change: NewPassword): Promise<void> {
  const client = createOVCInstance({ functionName: 'postNewPassword' });
  refuseErrorBody(await client.post(account.postNewPassword, change, localized()));
}
