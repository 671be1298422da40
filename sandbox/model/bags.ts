/*
 * Keeps shopping bags in the store and renders them for a client. A change starts from findBag,
 * whose result has a list of its own without lines that are no longer sold; the functions alter
 * that bag and hand it to saveBag, which writes it back with a new time. Stock is checked against
 * the catalogue when lines are added or raised, but nothing is reserved. After a merge the old bag
 * points to the new one, and takeFromBag follows that trail once an order is paid.
 */
import { randomUUID } from 'node:crypto';

import { notFound } from '../errors.ts';
import { formatMoney, offerPriceIn } from '../money.ts';
import { REGIONS } from '../regions.ts';
import type { Region, SandboxContext } from '../types.ts';
import type { Choice, Client } from './lines.ts';
import { findOffer, forClient, isStillSold, productRecord, requireStock, sizeRecords } from './lines.ts';
import { readSettings } from './settings.ts';
import { cheapestPrice } from './shipping.ts';

export interface BagLine extends Choice {
  id: number;
  quantity: number;
}

export interface Bag {
  id: string;
  ownerId: number;
  lines: BagLine[];
  /** The bag that has its lines since a login, say. */
  mergedInto?: string;
  /**
   * Both times are milliseconds since 1970, the form that bagRecord puts inside /Date(...)/.
   */
  createdAt: number;
  updatedAt: number;
}

const bags = ({ store }: SandboxContext) => store.collection<Bag>('bags');

export const createBag = (context: SandboxContext, ownerId: number): string => {
  const id = randomUUID();
  const now = context.now().getTime();
  // Stored before it is filled, because fillBag looks the bag up by its id and would otherwise
  // find nothing.
  bags(context).put(id, { id, ownerId, lines: [], createdAt: now, updatedAt: now });
  if (readSettings(context).fillNewBags) fillBag(context, id);
  return id;
};

/** Puts the first offer in stock of some products into a bag. */
export const fillBag = (context: SandboxContext, bagId: string, count = 3): void => {
  const bag = findBag(context, bagId);
  // One lookup serves the whole loop, since addToBag puts each line into this same bag object
  // before saving it.
  for (const choice of sampleChoices(context, count)) addToBag(context, bag, choice, 1);
};

export const sampleChoices = (context: SandboxContext, count: number): Choice[] =>
  context.catalogue.sampleProducts(count).flatMap(product => {
    // Takes the first size with an offer in stock. A product that has none gives an empty list,
    // which flatMap drops, so fewer choices than asked for may come back.
    for (const { sizeId, scale, offers } of product.sizes) {
      const offer = offers.find(({ quantity }) => quantity > 0);
      if (offer) return [{ productId: product.id, merchantId: offer.merchantId, sizeId, scale }];
    }
    return [];
  });

export const findBag = (context: SandboxContext, id: string): Bag => {
  const bag = bags(context).get(id);
  if (!bag) throw notFound('The bag');
  return { ...bag, lines: bag.lines.filter(isStillSold(context)) };
};

export const addToBag = (context: SandboxContext, bag: Bag, choice: Choice, quantity: number): void => {
  const chosen = findOffer(context, choice);
  const line = bag.lines.find(isFor(choice));
  // The check covers what the bag holds already: 2 in the bag and 3 more need a stock of 5. It
  // comes before any change, so a refusal leaves the bag as it was.
  requireStock(chosen, quantity + (line?.quantity ?? 0));
  if (line) line.quantity += quantity;
  else bag.lines.push({ id: nextLineId(context), ...choice, scale: chosen.size.scale, quantity });
  saveBag(context, bag);
};

/** Sets a line anew. A line that becomes equal to another one joins it. */
export const changeBagLine = (
  context: SandboxContext,
  bag: Bag,
  lineId: number,
  change: { quantity: number; sizeId: string; scale: string },
): void => {
  const line = findLine(bag, lineId);
  // A blank size or scale keeps the line's own. The spread also carries the line's id, so the line
  // keeps it through the change.
  const choice = { ...line, sizeId: change.sizeId || line.sizeId, scale: change.scale || line.scale };
  const twin = bag.lines.find(other => other !== line && isFor(choice)(other));
  const quantity = change.quantity + (twin?.quantity ?? 0);
  // Counts the units of the wanted size that are in the bag now. Lowering a line from 5 to 4
  // passes even with 2 in stock, as 4 is not above 5. Moving 2 units to a size whose line has 3
  // makes 5, which is above 3, so a stock of 5 is needed.
  const present = bag.lines.filter(isFor(choice)).reduce((sum, same) => sum + same.quantity, 0);
  // What has sold out since can still be taken out piece by piece.
  if (quantity > present) requireStock(findOffer(context, choice), quantity);
  Object.assign(line, choice, { quantity });
  // The twin's units are already in the changed line, so the twin must go. A quantity of 0 removes
  // the line here.
  bag.lines = bag.lines.filter(other => other !== twin && other.quantity > 0);
  saveBag(context, bag);
};

export const removeBagLine = (context: SandboxContext, bag: Bag, lineId: number): void => {
  const line = findLine(bag, lineId);
  bag.lines = bag.lines.filter(other => other !== line);
  saveBag(context, bag);
};

/** Takes out what was bought, wherever a merge has brought it. What came in since then stays. */
export const takeFromBag = (
  context: SandboxContext,
  bagId: string,
  bought: (Choice & { quantity: number })[],
): void => {
  // The order remembers the bag it came from, whose lines may have moved on several times; the
  // loop goes on to the bag that was not merged further.
  let bag = findBag(context, bagId);
  while (bag.mergedInto) bag = findBag(context, bag.mergedInto);
  for (const choice of bought) {
    const line = bag.lines.find(isFor(choice));
    // May fall below zero if the shopper has since lowered the line; the filter below drops such
    // lines. With 2 bought and 3 in the bag, 1 stays.
    if (line) line.quantity -= choice.quantity;
  }
  saveBag(context, { ...bag, lines: bag.lines.filter(({ quantity }) => quantity > 0) });
};

/** Moves the lines, so that a repeated merge adds nothing. What is out of stock stays behind. */
export const mergeBags = (context: SandboxContext, target: Bag, source: Bag): void => {
  for (const line of source.lines) {
    const present = target.lines.find(isFor(line));
    // Throws for a line that is no longer sold, so the source should come from findBag, which
    // leaves such lines out.
    const stock = findOffer(context, line).offer.quantity;
    // Capped at the stock instead of refused, unlike addToBag: 3 and 4 units with a stock of 5
    // become 5.
    const quantity = Math.min(stock, line.quantity + (present?.quantity ?? 0));
    if (present) present.quantity = quantity;
    else if (quantity > 0) target.lines.push({ ...line, quantity });
  }
  // Clearing the target's pointer keeps the trail from closing into a ring. If A went into B and B
  // now goes into A, a pointer left on A would make takeFromBag loop for ever.
  saveBag(context, { ...target, mergedInto: undefined });
  saveBag(context, { ...source, lines: [], mergedInto: target.id });
};

/**
 * Names that bagRecord gives no amount for, such as totalTaxes, are still sent, as 0.
 */
const AMOUNTS = [
  'grandTotal',
  'subTotalAmount',
  'subTotalAmountExclTaxes',
  'totalDiscount',
  'totalShippingFee',
  'totalTaxes',
  'totalProductPromotionDiscount',
  'totalDomesticTaxes',
] as const;

/** The bag as the platform tells it, in a region's money. */
export const bagRecord = (context: SandboxContext, bag: Bag, client: Client) => {
  const { region } = client.locale;
  // Sets product, size and offer beside each line, which is the shape that productRecord takes
  // once the line is split off again below.
  const chosen = bag.lines.map(line => ({ line, ...findOffer(context, line) }));
  const subTotal = chosen.reduce(
    (sum, { line, offer }) => sum + offerPriceIn(region, offer) * line.quantity,
    0,
  );
  const merchants = [...new Set(bag.lines.map(({ merchantId }) => merchantId))];
  // An empty bag costs no shipping. Otherwise the fee depends on the distinct merchants and the
  // subtotal, so both must be known first.
  const totalShippingFee = chosen.length > 0 ? cheapestPrice({ region, merchants, value: subTotal }) : 0;
  const amounts: Partial<Record<(typeof AMOUNTS)[number], number>> = {
    grandTotal: subTotal + totalShippingFee,
    totalShippingFee,
    subTotalAmount: subTotal,
    subTotalAmountExclTaxes: subTotal,
  };
  return {
    id: bag.id,
    count: bag.lines.reduce((sum, { quantity }) => sum + quantity, 0),
    hadUnavailableItems: chosen.some(({ line, offer }) => offer.quantity < line.quantity),
    items: chosen.map(({ line, ...offer }) => ({
      id: line.id,
      ...forClient(productRecord(offer, line.quantity, region), client),
      sizes: sizeRecords(offer.product),
      fulfillmentInfo: { isPreOrder: false },
      promotionDetail: {
        totalDiscountValue: 0,
        isProductOffer: false,
        formattedTotalDiscountValue: formatMoney(region, 0),
      },
    })),
    bagSummary: {
      currency: REGIONS[region].currency,
      currencySymbol: REGIONS[region].symbol,
      taxType: 'DAP',
      dateCreated: `/Date(${bag.createdAt})/`,
      dateUpdated: `/Date(${bag.updatedAt})/`,
      ...withFormatted(region, AMOUNTS, amounts),
    },
  };
};

/** Each amount with its text twin: `grandTotal` and `formattedGrandTotal`. */
export const withFormatted = <Name extends string>(
  region: Region,
  names: readonly Name[],
  amounts: Partial<Record<Name, number>>,
): Record<Name, number> & Record<`formatted${Capitalize<Name>}`, string> =>
  Object.fromEntries(
    names.flatMap(name => {
      const amount = amounts[name] ?? 0;
      return [
        [name, amount],
        [`formatted${name[0]?.toUpperCase()}${name.slice(1)}`, formatMoney(region, amount)],
      ];
    }),
  );

const isFor = (choice: Choice) => (line: BagLine) =>
  line.productId === choice.productId &&
  line.merchantId === choice.merchantId &&
  line.sizeId === choice.sizeId;

const findLine = (bag: Bag, lineId: number): BagLine => {
  const line = bag.lines.find(({ id }) => id === lineId);
  if (!line) throw notFound('The bag item');
  return line;
};

/**
 * One counter serves the lines of all bags, so mergeBags can move a line with its id unchanged.
 */
const nextLineId = (context: SandboxContext): number => context.store.nextId('line', 285_000_001);

const saveBag = (context: SandboxContext, bag: Bag): void => {
  // The new time goes into the stored copy; the bag object that the caller holds keeps its old
  // updatedAt.
  bags(context).put(bag.id, { ...bag, updatedAt: context.now().getTime() });
};
