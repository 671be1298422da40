import { notFound } from '../errors.ts';
import { textIn, wholeNumberIn } from '../input.ts';
import type { Bag } from '../model/bags.ts';
import { addToBag, bagRecord, changeBagLine, findBag, mergeBags, removeBagLine } from '../model/bags.ts';
import { findGuest } from '../model/shoppers.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { SandboxContext } from '../types.ts';

/** Every change answers with the whole bag. */
export const registerBags = (router: Router, context: SandboxContext): void => {
  const answer = (request: SandboxRequest, bag: Bag) => bagRecord(context, findBag(context, bag.id), request);

  router.get('/commerce/v1/bags/:id', request =>
    answer(request, ownBag(context, request, request.params.id)),
  );

  router.post('/commerce/v1/bags/:id/items', request => {
    const bag = ownBag(context, request, request.params.id);
    const { body } = request;
    const choice = {
      productId: wholeNumberIn(body, 'productId'),
      merchantId: wholeNumberIn(body, 'merchantId'),
      sizeId: textIn(body, 'size'),
      scale: textIn(body, 'scale'),
    };
    addToBag(context, bag, choice, wholeNumberIn(body, 'quantity', { min: 1, otherwise: 1 }));
    return answer(request, bag);
  });

  router.patch('/commerce/v1/bags/:id/items/:lineId', request => {
    const bag = ownBag(context, request, request.params.id);
    const { body, params } = request;
    changeBagLine(context, bag, Number(params.lineId), {
      quantity: wholeNumberIn(body, 'quantity'),
      sizeId: textIn(body, 'size'),
      scale: textIn(body, 'scale'),
    });
    return answer(request, bag);
  });

  router.delete('/commerce/v1/bags/:id/items/:lineId', request => {
    const bag = ownBag(context, request, request.params.id);
    removeBagLine(context, bag, Number(request.params.lineId));
    return answer(request, bag);
  });

  router.post('/commerce/v1/bags/:id/merge/:sourceId', request => {
    const target = ownBag(context, request, request.params.id);
    const source = findBag(context, request.params.sourceId);
    if (target.id !== source.id) {
      requireGuestOwner(context, source.ownerId);
      mergeBags(context, target, source);
    }
    return answer(request, target);
  });
};

export const ownBag = (context: SandboxContext, request: SandboxRequest, id: string): Bag => {
  const bag = findBag(context, id);
  requireOwner(request, bag.ownerId, 'The bag');
  return bag;
};

/** Records of other shoppers count as missing. */
export const requireOwner = ({ caller }: SandboxRequest, ownerId: number, what: string): void => {
  if (!caller || caller.kind === 'base' || caller.userId !== ownerId) throw notFound(what);
};

/** Only the bag or wishlist of a guest can be merged. */
export const requireGuestOwner = (context: SandboxContext, ownerId: number): void => {
  if (!findGuest(context, ownerId)) throw notFound('The guest');
};
