import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { doFetchRegisteredUserDetailsSuccess } from '@/session/actions';
import { fetchRegisteredUserProfile } from '@/session/requests';
import { rememberMember } from '@/session/signedInMember';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';

/**
 * Asks the platform who the shopper is, after it has not found the bag or wishlist that the app knows. An account tells
 * its current ones. A guest that is unknown too is replaced as soon as a token is requested for it.
 */
export async function renewShopper(): Promise<void> {
  if (!getIsRegisteredUser(getStoreState().user)) {
    resetTokenCache();
    await getToken();
    return;
  }
  const isSameMember = rememberMember();
  const res = await querifyApiCall({
    queryKey: 'fetch-registered-user-profile',
    queryFn: fetchRegisteredUserProfile,
  });
  if (isSameMember()) getStore().dispatch(doFetchRegisteredUserDetailsSuccess({ res }));
}
