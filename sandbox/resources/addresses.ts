import { deleteAddress, listAddresses, readAddress, saveAddress } from '../model/addresses.ts';
import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { callingMember } from './users.ts';

/** A member's addresses, under their own path and under that of the older address book. */
export const registerAddresses = (platform: Router, context: SandboxContext): void => {
  const router = platform.under('', { access: 'member' });

  router.get('/account/v1/users/:userId/addresses', request =>
    listAddresses(context, callingMember(context, request, request.params.userId).id),
  );
  router.post('/account/v1/users/:userId/addresses', request => {
    const { id } = callingMember(context, request, request.params.userId);
    return saveAddress(context, id, readAddress(request.body));
  });
  router.delete('/account/v1/users/:userId/addresses/:id', request => {
    const { userId, id } = request.params;
    deleteAddress(context, callingMember(context, request, userId).id, id);
    return { success: true };
  });

  router.get('/legacy/v1/addressbook', request => listAddresses(context, callingMember(context, request).id));
  router.post('/legacy/v1/addressbook', request =>
    saveAddress(context, callingMember(context, request).id, readAddress(request.body)),
  );
  router.delete('/legacy/v1/addressbook/:id', request => {
    deleteAddress(context, callingMember(context, request).id, request.params.id);
    return { success: true };
  });
};
