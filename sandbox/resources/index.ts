import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { registerAddresses } from './addresses.ts';
import { registerBags } from './bags.ts';
import { registerCheckout } from './checkout.ts';
import { registerCountries } from './countries.ts';
import { registerLoyalty } from './loyalty.ts';
import { registerOrderHistory } from './orderHistory.ts';
import { registerPayments } from './payments.ts';
import { registerSettings } from './settings.ts';
import { registerTokens } from './tokens.ts';
import { registerUsers } from './users.ts';
import { registerWishlists } from './wishlists.ts';

/** The platform's resources, one file each. */
export const RESOURCES: ((platform: Router, context: SandboxContext) => void)[] = [
  registerTokens,
  registerUsers,
  registerAddresses,
  registerCountries,
  registerSettings,
  registerBags,
  registerWishlists,
  registerCheckout,
  registerPayments,
  registerOrderHistory,
  registerLoyalty,
];
