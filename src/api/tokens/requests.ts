import { getLocalizationHeaders } from '@/localization/locale';

import { sendCall } from '../client';
import { constants } from '../constants';
import { number, orElse, record, text } from '../shapes';
import type { OVCToken } from './token';

const { url_paths, grantTypes, headers } = constants;

const tokenShape = record({ accessToken: text, expiresIn: orElse(number, 0) });

async function postForToken(name: string, path: string, body: object): Promise<OVCToken> {
  const token = await sendCall({
    name,
    method: 'POST',
    path,
    body,
    headers: { ...headers.apiKey, ...getLocalizationHeaders() },
    answer: tokenShape,
  });
  return { ...token, timestamp: new Date().toISOString() };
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
