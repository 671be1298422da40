import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getPlatformHeaders } from '@/api/getPlatformHeaders';

const { url_paths } = constants;

/** Asks the platform to send an e-mail with the way to a new password. */
export async function postPasswordRecover(request: { username: string }): Promise<unknown> {
  const client = createOVCInstance({ functionName: 'postPasswordRecover' });
  const options = { headers: getPlatformHeaders() };
  return refuseErrorBody(await client.post(url_paths.account.passwordReset, request, options));
}
