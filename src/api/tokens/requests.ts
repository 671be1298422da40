import { getLocalizationHeaders } from '@/localization/locale';

import { createClient } from '../client';
import { constants } from '../constants';
import type { OVCToken } from './types';

const { url_paths, grantTypes, headers } = constants;

async function postForToken(functionName: string, path: string, body: object): Promise<OVCToken> {
  const { data } = await createClient(functionName).post(path, body, {
    headers: { ...headers.apiKey, ...getLocalizationHeaders(), ...headers.json },
  });
  return { ...data, timestamp: new Date().toISOString() };
}

export const postRegisteredToken = (username: string, password: string) =>
  postForToken('postRegisteredToken', url_paths.clientCredentialsAuth, {
    grantType: grantTypes.password,
    username,
    password,
  });

export const postGuestToken = (guestUserId: number) =>
  postForToken('postGuestToken', url_paths.guestAuth, { guestUserId });

export const postClientCredentialsToken = () =>
  postForToken('postClientCredentialsToken', url_paths.clientCredentialsAuth, {
    grantType: grantTypes.clientCredentials,
  });
