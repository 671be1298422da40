import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { unread } from '@/api/shapes';

import type { BagData, BagItemPatch, NewBagItem } from './types';

const { bags } = constants.url_paths;

/** All answer with the whole bag, a merge aside. */
const answer = unread<BagData>();

export const fetchBagDetails = (bagId: string) =>
  request({ name: 'fetchBagDetails', path: bags.fetchBagDetails(bagId), query: { hydrate: true }, answer });

export const postBagItem = (bagId: string, item: NewBagItem) =>
  request({ name: 'postBagItem', method: 'POST', path: bags.postBagItem(bagId), body: item, answer });

export const patchBagItem = ({ bagId, itemId, ...line }: BagItemPatch) =>
  request({
    name: 'patchBagItem',
    method: 'PATCH',
    path: bags.patchBagItem(bagId, itemId),
    body: line,
    answer,
  });

export const deleteBagItem = (bagId: string, itemId: string) =>
  request({ name: 'deleteBagItem', method: 'DELETE', path: bags.deleteBagItem(bagId, itemId), answer });

/** A line that is left without a unit is deleted. */
export const setBagItem = (patch: BagItemPatch): Promise<BagData> =>
  patch.quantity > 0 ? patchBagItem(patch) : deleteBagItem(patch.bagId, patch.itemId);

/** Puts what is in the source bag into the target bag. */
export const postMergeBag = (sourceBagId: string, targetBagId: string) =>
  request({ name: 'postMergeBag', method: 'POST', path: bags.mergeBag(sourceBagId, targetBagId) });
