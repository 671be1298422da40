import { constants } from '@/api/constants';
import { createOVCInstance } from '@/api/createOVCInstance';
import { refuseErrorBody } from '@/api/errors/refuseErrorBody';
import { getPlatformHeaders } from '@/api/getPlatformHeaders';

import type { BagData, BagItemPatch, NewBagItem } from './types';

const { bags } = constants.url_paths;

/** All answer with the whole bag, a merge aside. */
export async function fetchBagDetails(bagId: string): Promise<BagData> {
  const client = createOVCInstance({ functionName: 'fetchBagDetails' });
  const options = { params: { hydrate: true }, headers: getPlatformHeaders() };
  return refuseErrorBody(await client.get<BagData>(bags.fetchBagDetails(bagId), options));
}

export async function postBagItem(bagId: string, item: NewBagItem): Promise<BagData> {
  const client = createOVCInstance({ functionName: 'postBagItem' });
  return refuseErrorBody(
    await client.post<BagData>(bags.postBagItem(bagId), item, { headers: getPlatformHeaders() }),
  );
}

export async function patchBagItem({ bagId, itemId, ...line }: BagItemPatch): Promise<BagData> {
  const client = createOVCInstance({ functionName: 'patchBagItem' });
  const path = bags.patchBagItem(bagId, itemId);
  return refuseErrorBody(await client.patch<BagData>(path, line, { headers: getPlatformHeaders() }));
}

export async function deleteBagItem(bagId: string, itemId: string): Promise<BagData> {
  const client = createOVCInstance({ functionName: 'deleteBagItem' });
  const path = bags.deleteBagItem(bagId, itemId);
  return refuseErrorBody(await client.delete<BagData>(path, { headers: getPlatformHeaders() }));
}

/** A line that is left without a unit is deleted. */
export const setBagItem = (patch: BagItemPatch): Promise<BagData> =>
  patch.quantity > 0 ? patchBagItem(patch) : deleteBagItem(patch.bagId, patch.itemId);

/** Puts what is in the source bag into the target bag. */
export async function postMergeBag(sourceBagId: string, targetBagId: string): Promise<void> {
  const client = createOVCInstance({ functionName: 'postMergeBag' });
  const path = bags.mergeBag(sourceBagId, targetBagId);
  refuseErrorBody(await client.post(path, undefined, { headers: getPlatformHeaders() }));
}
