import { withoutSecrets } from '@/utils/secrets';

import { pushService } from './index';

/** The form of every tag that says when something happened: whole seconds since 1970. */
export const getTimeStamp = (): number => Math.floor(Date.now() / 1000);

/** Campaigns choose by these what to send to whom. */
type PushTag =
  | 'externalUserId'
  | 'email'
  | 'firstName'
  | 'lastName'
  | 'appBackgroundedAt'
  | 'lastTappedPushNotifAt'
  | 'cartItemName'
  | 'lastPurchaseAt'
  | 'lastSavedSearchAt'
  | 'categoryAffinityName'
  | 'categoryAffinityPageKey'
  | 'categoryAffinityListingType'
  | 'abandonedProductName'
  | 'abandonedProductId'
  | 'abandonedProductSku'
  | 'abandonedProductLastViewedAt';

/** What the service makes of a tag is its own business. */
async function ignoreFailure(act: () => unknown) {
  try {
    await act();
  } catch {
    // A campaign misses someone; the shopper notices nothing.
  }
}

/** Adds or replaces tags on what the push service keeps of this device. */
export function setOneSignalTags(tags: Partial<Record<PushTag, string | number>>): void {
  const texts = Object.entries(withoutSecrets(tags)).map(([name, value]) => [name, String(value)]);
  void ignoreFailure(() => pushService.sendTags(Object.fromEntries(texts)));
}

/** Deletes one tag. */
export const removeOneSignalTags = (name: PushTag): void =>
  void ignoreFailure(() => pushService.deleteTag(name));
