import { querifyApiCall } from '@/api/queryClient';
import { getIdentity } from '@/api/tokens/identity';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { doFetchRegisteredUserDetailsSuccess } from '@/session/actions';
import { fetchRegisteredUserProfile } from '@/session/requests';
import { rememberMember } from '@/session/signedInMember';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';

/** Only once in a run of the app: a platform that finds nobody's bag would be asked for one guest after another. */
let hasReplacedGuest = false;

/** A guest that is unknown too is replaced as soon as a token is requested for it. One that is known never gets a new bag. */
async function renewGuest() {
  const { getGuestId, onGuestRefused } = getIdentity();
  const guestId = getGuestId();
  resetTokenCache();
  await getToken();
  if (hasReplacedGuest || guestId === undefined || guestId !== getGuestId()) return;
  hasReplacedGuest = true;
  await onGuestRefused();
}

/**
 * Asks the platform who the shopper is, after it has not found the bag or wishlist that the app knows. An account tells
 * its current ones.
 */
export async function renewShopper(): Promise<void> {
  if (!getIsRegisteredUser(getStoreState().user)) return renewGuest();
  const isSameMember = rememberMember();
  const res = await querifyApiCall({
    queryKey: 'fetch-registered-user-profile',
    queryFn: fetchRegisteredUserProfile,
  });
  if (isSameMember()) getStore().dispatch(doFetchRegisteredUserDetailsSuccess({ res }));
}
