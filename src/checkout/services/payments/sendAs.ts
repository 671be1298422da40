import { sendCall } from '@/api/client';
import type { Send } from '@/api/request';
import { getIdentity } from '@/api/tokens/identity';
import { getToken } from '@/api/tokens/provider';
import { postGuestToken } from '@/api/tokens/requests';
import { getSignedInMember } from '@/session/signedInMember';
import { getStoreState } from '@/store/getStore';

import type { KeptPayment } from './keptPayments';

type Payer = Pick<KeptPayment, 'userId' | 'isGuest'>;

/** Whether `getToken` gives a token of this shopper. */
export function isPresent({ userId }: Pick<Payer, 'userId'>): boolean {
  const presentId = getSignedInMember(getStoreState())?.id ?? getIdentity().getGuestId();
  return presentId === userId;
}

/** Tokens with which members have begun to pay in this run, by user id. */
const tokensOfMembers = new Map<number, string>();

async function findToken(payer: Payer): Promise<string | undefined> {
  if (isPresent(payer)) {
    const { accessToken } = await getToken();
    if (isPresent(payer)) {
      if (!payer.isGuest) tokensOfMembers.set(payer.userId, accessToken);
      return accessToken;
    }
  }
  return payer.isGuest ? (await postGuestToken(payer.userId)).accessToken : tokensOfMembers.get(payer.userId);
}

/**
 * Returns a `request` that goes out as the shopper who pays, whoever has logged in or out meanwhile. Undefined for a
 * member who has logged out before paying.
 */
export async function sendAs(payer: Payer): Promise<Send | undefined> {
  let token = await findToken(payer);
  if (token === undefined) return undefined;
  return async call => {
    // It may run out while the platform is asked again and again how the payment stands.
    if (isPresent(payer)) token = await findToken(payer);
    return sendCall(call, token);
  };
}
