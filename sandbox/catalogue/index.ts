import type { Router } from '../router.ts';
import type { Catalogue, Product, SandboxContext } from '../types.ts';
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
  sampleProducts: count => PRODUCTS.filter(isWellStocked).slice(0, count),
};

/** The shop itself has several sizes to choose from. */
const isWellStocked = ({ sizes }: Product): boolean =>
  sizes.filter(({ offers: [own] }) => own && own.quantity > 2).length > 1;
