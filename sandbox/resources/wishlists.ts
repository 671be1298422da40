import { textIn, wholeNumberIn } from '../input.ts';
import type { Wishlist } from '../model/wishlists.ts';
import {
  addToWishlist,
  changeWishlistItem,
  findWishlist,
  mergeWishlists,
  removeWishlistItem,
  wishlistRecord,
} from '../model/wishlists.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { requireGuestOwner, requireOwner } from './bags.ts';

/** Every change answers with the whole wishlist. */
export const registerWishlists = (router: Router, context: SandboxContext): void => {
  const own = (request: SandboxRequest, id: string): Wishlist => {
    const wishlist = findWishlist(context, id);
    requireOwner(request, wishlist.ownerId, 'The wishlist');
    return wishlist;
  };
  const answer = (request: SandboxRequest, { id }: Wishlist) =>
    wishlistRecord(context, findWishlist(context, id), request);

  router.get('/commerce/v1/wishlists/:id', request => answer(request, own(request, request.params.id)));

  router.post('/commerce/v1/wishlists/:id/items', request => {
    const wishlist = own(request, request.params.id);
    const { body } = request;
    addToWishlist(context, wishlist, {
      productId: wholeNumberIn(body, 'productId'),
      merchantId: wholeNumberIn(body, 'merchantId'),
      quantity: wholeNumberIn(body, 'quantity', { min: 1, otherwise: 1 }),
      sizeId: textIn(body, 'size'),
    });
    return answer(request, wishlist);
  });

  router.patch('/commerce/v1/wishlists/:id/items/:itemId', request => {
    const wishlist = own(request, request.params.id);
    const { body, params } = request;
    changeWishlistItem(context, wishlist, Number(params.itemId), {
      quantity: wholeNumberIn(body, 'quantity', { min: 1, otherwise: 1 }),
      sizeId: textIn(body, 'size'),
    });
    return answer(request, wishlist);
  });

  router.delete('/commerce/v1/wishlists/:id/items/:itemId', request => {
    const wishlist = own(request, request.params.id);
    removeWishlistItem(context, wishlist, Number(request.params.itemId));
    return answer(request, wishlist);
  });

  router.post('/commerce/v1/wishlists/:id/merge/:sourceId', request => {
    const target = own(request, request.params.id);
    const source = findWishlist(context, request.params.sourceId);
    if (target.id !== source.id) {
      requireGuestOwner(context, source.ownerId);
      mergeWishlists(context, target, source);
    }
    return answer(request, target);
  });
};
