import type { Router } from '../router.ts';
import type { Catalogue, SandboxContext } from '../types.ts';
import { registerContent } from './content/routes.ts';
import { productById, PRODUCTS } from './data/products.ts';
import { registerDetails } from './details.ts';
import { registerListings } from './listing/routes.ts';
import { registerPictures } from './pictures/routes.ts';
import { registerSearch } from './search/routes.ts';
import { registerSubscriptions } from './subscriptions.ts';

/** Products, categories, listings, sets, sizes, search, content entries and all pictures. */
export const registerCatalogue = (router: Router, context: SandboxContext): void => {
  registerListings(router);
  registerDetails(router);
  registerSearch(router);
  registerContent(router, context);
  registerPictures(router);
  registerSubscriptions(router, context);
};

export const catalogue: Catalogue = {
  findProduct: productById,
  sampleProducts: count =>
    PRODUCTS.filter(({ sizes }) =>
      sizes.some(({ offers }) => offers.some(({ quantity }) => quantity > 2)),
    ).slice(0, count),
};
