import { withoutSecrets } from '@/utils/secrets';

import { pushService } from './index';

/** The current time in seconds since 1970, the format of all time tags. */
export const getTimeStamp = (): number => Math.floor(Date.now() / 1000);

/** Marketing campaigns select their recipients by these tags. */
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

/** Tags are set in the background. Failures are ignored. */
async function ignoreFailure(act: () => unknown) {
  try {
    await act();
  } catch {
    // Only marketing campaigns need the tags.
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
