import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';

/** Answers a caller's own address as plain text. */
export const registerIpEcho = (root: Router): void => {
  root.get(
    LOCAL_PATHS.ipEcho,
    ({ ip }) => new Reply({ body: ip, headers: { 'content-type': 'text/plain' } }),
  );
};
