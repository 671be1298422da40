import type { InternalAxiosRequestConfig } from 'axios';

import { getToken } from './provider';
import type { OVCToken } from './types';

const headerFormatter = ({ accessToken }: OVCToken) => `Bearer ${accessToken}`;

/** A request step that signs the request; without a token the request is not sent. */
export const oAuthInterceptor = () => async (config: InternalAxiosRequestConfig) => {
  config.headers.set('Authorization', headerFormatter(await getToken()));
  return config;
};
