import type { Router } from '../router.ts';
import type { Catalogue, SandboxContext } from '../types.ts';

/** Products, categories, listings, sets, sizes, search and content entries; `router` is the platform's. */
export const registerCatalogue = (_router: Router, _context: SandboxContext): void => {};

export const catalogue: Catalogue = { findProduct: () => undefined, sampleProducts: () => [] };
