import type { AxiosInstance } from 'axios';

import { createClient } from './client';
import { oAuthInterceptor } from './tokens/oAuthInterceptor';

type Options = {
  /** The calling routine, under whose name crash reports are filed. */
  functionName?: string;
};

/** A client for one call to the platform, in the name of the current shopper. */
export function createOVCInstance({ functionName }: Options = {}): AxiosInstance {
  const client = createClient(functionName);
  client.interceptors.request.use(oAuthInterceptor());
  return client;
}
