/*
 * Simulates a platform that keeps bags and wishlists in memory, so that a test can compare what
 * the app shows with what the platform holds. A request for a record goes through `answer`, which
 * takes the next planned fault for its method and, unless that stops the request, lets `carryOut`
 * change the lists and describe the result. Helpers such as `addElsewhere` change the same lists
 * without a request, so the app's view stays behind until a later answer. Faults have to be
 * planned before the requests that they are to hit.
 */
import {
  makeBagLine,
  makeDetails,
  makePrice,
  makeSize,
  makeWishlistLine,
  ownOffer,
} from '@/catalog/testing/products';
import {
  doBeginLogoutUser,
  doLoginSuccess,
  doPostGuestUserSuccess,
  doSetCredentials,
} from '@/session/actions';
import { GUEST, openApp } from '@/testing/openApp';
import type { Request } from '@/testing/stubPlatform';

import { planMerges } from '../merge';
import { emptyBagData, getIsAnyBagItemLoading } from '../slice';

type Line = {
  id: string;
  productId: number;
  merchantId: number;
  size: number;
  scale: number;
  quantity: number;
};

/** What happens to a request: "lost" is carried out, but its answer does not arrive. "bare" has an answer without names. */
type Fault =
  | 'bare'
  | 'refused'
  | 'never arrives'
  | 'lost'
  | 'error body'
  | 'nonsense'
  | { requestWaits?: Promise<void>; answerWaits?: Promise<void> };

/** More than the app tries again by itself. */
export const FAILURES = Array<Fault>(9).fill('refused');
/**
 * Spread it into `trouble`, which collects its arguments in a new array: `answer` shifts faults
 * off that one, and this constant stays whole.
 */
export const NO_NETWORK = Array<Fault>(9).fill('never arrives');

export const ACCOUNT = {
  id: 1,
  email: 'robin@b.c',
  name: 'Robin Lee',
  bagId: 'my-bag',
  wishlistId: 'my-wishlist',
};

/**
 * "/commerce/v1/bags/a/merge/b" gives "bags", "a", "merge" and "b". The last part is an item's id
 * or, in a merge, the source.
 */
const RECORD = /^\/commerce\/v1\/(bags|wishlists)\/([^/]+)(?:\/(items|merge)(?:\/([^/]+))?)?$/;

/** A guest's app against a platform that really keeps bags and wishlists, and whose network can be troubled. */
export function openShop() {
  // Bags and wishlists share this map, so their ids must differ.
  const lists: Record<string, Line[]> = {};
  const faults: Record<string, Fault[]> = {};
  const soldOut = new Set<number>();
  let price = 150;
  let lastId = 0;

  // An unknown id gets an empty list, so a missing record is never an error here; only a missing
  // line is.
  const getList = (id: string) => (lists[id] ??= []);
  const isSameOffer = (a: Line) => (b: Line) =>
    a.productId === b.productId && a.merchantId === b.merchantId && a.size === b.size;

  // Adding 1 unit to a line that has 2 makes it 3. A new line is a copy with its own id, so a
  // merge leaves the source's lines independent.
  function add(id: string, line: Omit<Line, 'id'>) {
    const present = getList(id).find(isSameOffer(line as Line));
    if (present) present.quantity += line.quantity;
    else getList(id).push({ ...line, id: `line-${(lastId += 1)}` });
  }

  function describe(kind: string, id: string) {
    const items = getList(id).map(({ size, scale: _scale, ...line }) => {
      const options = { ...line, size: makeSize(`${size} EU`), price: makePrice(price) };
      return kind === 'bags' ? makeBagLine(options) : makeWishlistLine(options);
    });
    // Units, not lines: 2 of one offer and 1 of another at 150 give a count of 3 and a subtotal of
    // 450.
    const count = getList(id).reduce((sum, { quantity }) => sum + quantity, 0);
    const hadUnavailableItems = getList(id).some(({ size }) => soldOut.has(size));
    const bagSummary = { ...emptyBagData.bagSummary, subTotalAmount: count * price };
    return { id, count, items, hadUnavailableItems, bagSummary };
  }

  function carryOut(method: string, path: string, body: unknown) {
    const [, kind = '', id = '', part, partId = ''] = RECORD.exec(path) ?? [];
    if (part === 'merge') {
      // The source keeps its lines: a merge that is sent twice adds them twice.
      getList(partId).forEach(line => add(id, line));
    } else if (method === 'POST') {
      // A body without a quantity adds one unit.
      add(id, { ...(body as Line), quantity: (body as Line).quantity ?? 1 });
    } else if (method !== 'GET') {
      const line = getList(id).find(other => other.id === partId);
      if (!line) return { status: 404 };
      // The id comes last, so that nothing in the body can replace it.
      if (method === 'PATCH') Object.assign(line, body, { id: partId });
      else lists[id] = getList(id).filter(other => other !== line);
    }
    return { body: describe(kind, id) };
  }

  const describeProduct = () => {
    const sizes = [42, 43].map(size => makeSize(`${size} EU`, [ownOffer(soldOut.has(size) ? 0 : 5)]));
    return { body: makeDetails({ sizes }) };
  };

  async function answer({ method, path, body }: Request) {
    // Taken before anything is awaited, so simultaneous requests of a method get their faults in
    // the order of arrival.
    const fault = faults[method]?.shift();
    if (fault === 'refused')
      return { status: 400, body: { errors: [{ code: 10023, message: 'None left' }] } };
    if (fault === 'never arrives') return 'no answer' as const;
    if (fault === 'error body') return { status: 201, body: { status: 'Error' } };
    if (fault === 'nonsense') return { body: {} };
    const waits = typeof fault === 'object' ? fault : {};
    // Waiting here delays the change itself. `answerWaits` delays only the answer, which was
    // described before and may be outdated when it arrives.
    await waits.requestWaits;
    const result = carryOut(method, path, body);
    await waits.answerWaits;
    if (fault === 'bare') result.body?.items.forEach(item => Object.assign(item, { productName: undefined }));
    return fault === 'lost' ? ('no answer' as const) : result;
  }

  const app = openApp({
    'GET /commerce/v1/products/*': describeProduct,
    '* /commerce/v1/bags/**': answer,
    '* /commerce/v1/wishlists/**': answer,
  });
  const { getState } = app;
  /** Whether a change of the bag was on its way, each time that this changed. */
  const waits: boolean[] = [];
  app.store.subscribe(() => {
    const isChanging = getIsAnyBagItemLoading(getState().bag);
    // No entry yet counts as false, so the list starts with true: one completed change leaves
    // [true, false].
    if (isChanging !== (waits.at(-1) ?? false)) waits.push(isChanging);
  });
  return {
    ...app,
    run: app.store.dispatch,
    waits,
    /** The platform's own view: "product size × quantity". */
    getLines: (id = 'guest-bag') =>
      getList(id).map(({ productId, size, quantity }) => `${productId} ${size} × ${quantity}`),
    /** The app's view. */
    getShownLines: () =>
      getState().bag.data?.items.map(({ productId, attributes, quantity }) => {
        const size = attributes.find(({ description }) => description === 'Size')?.value;
        return `${productId} ${size} × ${quantity}`;
      }),
    getRequests: (method?: string) =>
      app
        .getRequests()
        .filter(({ path }) => RECORD.test(path))
        .filter(request => !method || request.method === method)
        .map(({ path, ...request }) => ({ ...request, path: path.replace('/commerce/v1', '') })),
    /** What will happen to the next requests of this method. */
    trouble: (method: string, ...next: Fault[]) => (faults[method] = next),
    /** The shopper does this on another phone. */
    addElsewhere: add,
    // Needs a line in the guest's bag, and throws without one.
    changeSizeElsewhere: (size: number) => void (getList('guest-bag')[0]!.size = size),
    emptyElsewhere: (id: string) => void (lists[id] = []),
    sellOut: (size: number) => void soldOut.add(size),
    restock: (size: number) => void soldOut.delete(size),
    /** What each piece costs from now on. */
    setPrice: (next: number) => void (price = next),
    /** The next guest has a bag of this id. */
    logOut(bagId: string) {
      app.store.dispatch(doBeginLogoutUser());
      app.store.dispatch(doPostGuestUserSuccess({ res: { ...GUEST, bagId, wishlistId: `${bagId}-wishes` } }));
    },
    logIn(account = ACCOUNT) {
      app.store.dispatch(doSetCredentials({ email: account.email, password: 'Secret1' }));
      // Has to come before `doLoginSuccess`, which empties the bag data in the store: the plan is
      // made from the guest's state.
      app.store.dispatch(planMerges(getState(), account));
      app.store.dispatch(doLoginSuccess(account));
    },
  };
}
