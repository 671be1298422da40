import type { BagLine, SizeVariant } from '../model/types';
import { makeBagLine, makeSize, ownOffer, partnerOffer } from '../testing/products';
import { getMostApplicableVariant, getMostApplicableVariantConsideringBag } from './variantChoice';

const OWN = 11218;
const PARTNER = 12949;

const size = (...variants: SizeVariant[]) => makeSize('42 EU', variants);
const line = (merchantId: number, quantity: number, others: Partial<BagLine> = {}) =>
  makeBagLine({ merchantId, quantity, ...others });
const otherSize = makeBagLine({ size: makeSize('43 EU'), quantity: 9 });

const NOTHING = 'nothing';
const ALL_IN_BAG = 'all in the bag';

/** The merchant whose offer is chosen, with a mark when the bag has a line of it. */
function choose(variants: SizeVariant[], bagItems?: BagLine[]) {
  const choice = getMostApplicableVariantConsideringBag({
    productId: 17,
    bagItems,
    selection: size(...variants),
  });
  if (choice.isAllQuantityAccountedFor) return choice.variant ? 'wrong' : ALL_IN_BAG;
  if (!choice.hasAvailableQuantity) return choice.variant ? 'wrong' : NOTHING;
  return `${choice.variant!.merchantId}${choice.isInBag ? ' again' : ''}`;
}

test.each<[string, SizeVariant[], BagLine[] | undefined, string]>([
  ['sold out at both', [ownOffer(0), partnerOffer(0)], [], NOTHING],
  ['sold by others only', [{ ...ownOffer(5), merchantId: 1 }], [], NOTHING],
  ['the partner alone has it', [ownOffer(0, 90), partnerOffer(1, 100)], [], `${PARTNER}`],
  ['both, the partner cheaper', [ownOffer(5, 1250), partnerOffer(5, 990)], [], `${PARTNER}`],
  ['both at one price', [partnerOffer(5), ownOffer(5)], [], `${OWN}`],
  ['no bag yet', [ownOffer(5, 120), partnerOffer(5, 110)], undefined, `${PARTNER}`],
  [
    'the cheaper one in the bag, with stock left',
    [ownOffer(2, 90), partnerOffer(5)],
    [line(OWN, 1)],
    `${OWN} again`,
  ],
  ['the dearer one in the bag', [ownOffer(2, 90), partnerOffer(5)], [line(PARTNER, 1)], `${OWN}`],
  ['all of the cheaper one in the bag', [ownOffer(2, 90), partnerOffer(5)], [line(OWN, 2)], `${PARTNER}`],
  ['more in the bag than in stock', [ownOffer(1)], [line(OWN, 3)], ALL_IN_BAG],
  ['all of both in the bag', [ownOffer(1), partnerOffer(1)], [line(OWN, 1), line(PARTNER, 1)], ALL_IN_BAG],
  ['another size in the bag', [ownOffer(5)], [otherSize], `${OWN}`],
  ['another product in the bag', [ownOffer(1)], [line(OWN, 1, { productId: 18 })], `${OWN}`],
])('%s', (_, variants, bagItems, chosen) => {
  expect(choose(variants, bagItems)).toBe(chosen);
});

test('prices are compared as numbers', () => {
  const own = { ...ownOffer(1), formattedPrice: '$1,250.00' };
  const partner = { ...partnerOffer(1), formattedPrice: '$990.00' };
  expect(choose([own, partner], [])).toBe(`${PARTNER}`);
});

test('without a bag a size always has an offer, unless nobody sells it', () => {
  expect(getMostApplicableVariant(size(partnerOffer(0, 100), ownOffer(0, 90)))?.merchantId).toBe(PARTNER);
  expect(getMostApplicableVariant(size(ownOffer(3, 120), partnerOffer(3, 100)))?.merchantId).toBe(PARTNER);
  expect(getMostApplicableVariant(size(ownOffer(0, 90), partnerOffer(3, 100)))?.merchantId).toBe(PARTNER);
  expect(getMostApplicableVariant(size())).toBeUndefined();
});
