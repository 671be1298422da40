import { badRequest } from '../errors.ts';
import { sampleChoices } from '../model/bags.ts';
import { addPromoCode } from '../model/promocodes.ts';
import { changeSettings } from '../model/settings.ts';
import { addToWishlist, findWishlist } from '../model/wishlists.ts';
import { changeFlags } from '../services/flags.ts';
import type { SandboxContext } from '../types.ts';
import { createSampleMember, keepSampleOrders, SAMPLE_PROMO_CODES } from './sampleData.ts';

interface Scenario {
  description: string;
  arrange: (context: SandboxContext) => void;
}

export const SCENARIOS: Record<string, Scenario> = {
  fresh: { description: 'Nobody has an account yet.', arrange: () => {} },
  member: {
    description: 'One member with addresses, cards, orders and points. The state of a first start.',
    arrange: context => void createSampleMember(context),
  },
  'filled-bag': {
    description: 'As "member", and every bag has three products in it, those of new guests too.',
    arrange: context => {
      changeSettings(context, { fillNewBags: true });
      const member = createSampleMember(context);
      const wishlist = findWishlist(context, member.wishlistId);
      for (const choice of sampleChoices(context, 6).slice(3)) {
        addToWishlist(context, wishlist, { ...choice, quantity: 1 });
      }
    },
  },
  'long-history': {
    description: 'As "member", with a hundred orders more.',
    arrange: context => void createSampleMember(context, { olderOrders: 100 }),
  },
  'guest-expires': {
    description: 'As "member", and new guests live two hours, so that an app needs a new one after one hour.',
    arrange: context => {
      changeSettings(context, { guestMinutes: 120 });
      createSampleMember(context);
    },
  },
};

/** Features that are off by default, and are to be seen in this shop. */
const SHOWN_FEATURES = { enableLoyaltyProgram: true, enableNewCheckout: true };

/** Forgets everything and starts again with a scenario. */
export const resetTo = (context: SandboxContext, name: string): void => {
  const scenario = Object.hasOwn(SCENARIOS, name) ? SCENARIOS[name] : undefined;
  if (!scenario) throw badRequest(`There is no scenario "${name}".`);
  context.store.transaction(() => {
    context.store.clear();
    for (const promoCode of Object.values(SAMPLE_PROMO_CODES)) addPromoCode(context, promoCode);
    keepSampleOrders(context);
    changeFlags(context, SHOWN_FEATURES);
    scenario.arrange(context);
  });
};
