import { constants } from '@/api/constants';
import { request } from '@/api/request';

/** Asks the platform to send an e-mail with the way to a new password. */
export const postPasswordRecover = (body: { username: string }) =>
  request({
    name: 'postPasswordRecover',
    method: 'POST',
    path: constants.url_paths.account.passwordReset,
    body,
  });
