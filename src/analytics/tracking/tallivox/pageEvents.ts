import { screenTypes } from '../vocabulary';

/**
 * The names that make a screen or page more than a generic visit. A screen's name must equal one; in the
 * address of a web page it is enough that one occurs.
 */
export const pageEventsFilter = {
  ListingPageVisited: [
    screenTypes.PRODUCT_LISTING,
    screenTypes.SEARCH,
    'ProductList',
    'listing',
    'search',
    'sets',
  ],
  ProductPageVisited: [screenTypes.PRODUCT_DETAILS, 'ProductDetail', 'product'],
  CheckoutPageVisited: [
    screenTypes.CHECKOUT,
    screenTypes.CHECKOUT_DELIVERY_METHOD,
    screenTypes.CHECKOUT_PAYMENT,
    screenTypes.CHECKOUT_REVIEW,
    screenTypes.CHECKOUT_SHIPPING,
    'Checkout',
    'confirm',
    'payment',
  ],
};

type SpecificPageEvent = keyof typeof pageEventsFilter;
export type PageEvent = SpecificPageEvent | 'GenericPageVisited';

const rows = Object.entries(pageEventsFilter) as [SpecificPageEvent, string[]][];

export const getPageEventFromPageType = (name: string): SpecificPageEvent | '' =>
  rows.find(([, names]) => names.includes(name))?.[0] ?? '';

/** Where names of several rows occur, the last row wins: a product page may lie below a listing's address. */
export function getPageEventFromLocation(location?: { href?: string }): SpecificPageEvent | '' {
  const address = location?.href?.toLowerCase() ?? '';
  const occurs = (name: string) => address.includes(name.toLowerCase());
  return rows.findLast(([, names]) => names.some(occurs))?.[0] ?? '';
}
