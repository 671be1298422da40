/*
 * Takes the checkout store through whole purchases against a stubbed platform, and checks the
 * orders, the charges and what the shopper is told. Nearly all of it turns on `answers`, which
 * maps a method and path to a reply: a test swaps an entry to have a request refused, or holds it
 * to let something else happen first. Unless a test sets another price, an order costs 150,
 * delivery 1 adds 5, delivery 2 adds 20, and TEN or APPLE takes 10 off. That gives the totals 155,
 * 170, 145 and 160. Orders are numbered from 100, so 101 is the one made after the first.
 */
import { waitFor } from '@testing-library/react-native';

import { planMerges } from '@/bag/merge';
import { doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { makeBagLine } from '@/catalog/testing/products';
import { keepBagChoices } from '@/checkout/services/bagChoices';
import { makeCard, makeShippingOption, openCheckout } from '@/checkout/testing/openCheckout';
import { resetFlagCache, stringFlags } from '@/featureFlags/flags';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import { getBagId } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';
import { GUEST, MEMBER } from '@/testing/openApp';
import { flushPromises } from '@/testing/promises';
import type { Answer, Request } from '@/testing/stubPlatform';

import { checkout, hold, PATCH, place } from '../testing/placeOrder';

// Everything but ENABLE_ROLLOUT stays as it really is. Jest hoists this call above the imports, so
// modules that read the constant while they load get `true` as well.
jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));

/**
 * The store takes this answer to a change as a sign that the order is closed: it then makes a new
 * one instead of offering another try.
 */
const UNKNOWN_ORDER = {
  status: 404,
  body: { errors: [{ code: 10018, message: 'There is no such order.' }] },
};

/**
 * Reads the store at each call, so the same expression serves before and after a step. It is
 * undefined as long as there is no order.
 */
const total = () => checkout().checkoutData?.checkoutOrder.grandTotal;

/** Another browser tab has changed the number of shoes. */
function setBag(count: number) {
  // A count of 0 gives a bag without lines instead of a line with quantity 0, which is how a test
  // empties the bag.
  const items = count > 0 ? [makeBagLine({ quantity: count })] : [];
  // The id is that of the current shopper's bag, so the tests call this after `openCheckout`.
  const id = getBagId(getStoreState().user);
  getStore().dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, id, count, items }));
}

test('a member finds everything chosen, and one press pays what the page shows', async () => {
  // The first card has a used date but an expired token, so the preselection has to pass over it
  // and land on visa.
  const { beginning, orders, countCharges, getRequests } = openCheckout({
    cards: [makeCard('old', { tokenExpired: true, usedDate: '2025' }), makeCard('visa')],
  });
  await checkout().initialize(beginning);
  expect(checkout()).toMatchObject({
    shippingAddress: { addressLine1: '1 Main St', email: beginning.email },
    shippingOption: { shippingService: { id: 1 } },
    selectedPaymentMethod: { method: 'CreditCardEnding', paymentToken: { id: 'visa' } },
    isLoading: false,
    isInitializing: false,
  });
  expect(total()).toBe(155);

  expect((await place(beginning.userId)).outcomes).toEqual(['placed']);
  expect(countCharges()).toBe(1);
  const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
  // The payment has to carry the amount that the page showed: 150 for the bag and 5 for the
  // delivery.
  expect(instrument!.body).toMatchObject({ token: 'visa', amounts: [{ value: 155 }] });
  expect(orders).toHaveLength(1);
});

test('a choice that is made while the order is being changed is ordered too', async () => {
  const { beginning, answers, orders } = openCheckout();
  await checkout().initialize(beginning);
  const patch = answers[PATCH]!;
  let returning: Promise<void> | undefined;
  // Runs in the middle of the first change. It puts the normal answer back before anything else,
  // because the nested `patchCheckout` would otherwise come through here again. Option 2 is thus
  // chosen after the first request was composed, and only a later request can carry it.
  answers[PATCH] = request => {
    answers[PATCH] = patch;
    checkout().setShippingOption(makeShippingOption(2, 20));
    // To the first page.
    returning = checkout().patchCheckout(true);
    return typeof patch === 'function' ? patch(request) : patch;
  };
  const patching = checkout().patchCheckout(true);
  const coding = checkout().applyPromoCode('TEN');
  await patching;
  // The first change is done, but the code and the second change are still waiting. Loading must
  // not end between them, or the shopper could pay a total that is about to change.
  expect(checkout().isLoading).toBe(true);
  await Promise.all([coding, returning]);
  expect(orders[0]!.body.shippingOption).toMatchObject({ shippingService: { id: 2 } });
  // 150 for the bag and 20 for the second delivery, less 10 for the code: neither of the two later
  // changes has undone the other.
  expect(total()).toBe(160);
  expect(checkout()).toMatchObject({ isLoading: false, isPromoCodeProcessing: false });
});

test('the automatic code is on the order exactly while Apple Pay is chosen, however fast the shopper is', async () => {
  stringFlags.applePayAutoPromoCode.value = 'APPLE';
  // Comes after the new value is set, so that no value cached earlier is used in its place.
  resetFlagCache();
  const { beginning, answers, orders } = openCheckout();
  await checkout().initialize(beginning);
  // The method is set first, because `autoApplyOrRemovePromoCode` gets no argument and has to find
  // the choice in the store.
  const choose = (method: 'ApplePay' | 'PayPal') => {
    checkout().setSelectedPaymentMethod({ method });
    return checkout().autoApplyOrRemovePromoCode();
  };
  await choose('ApplePay');
  expect(total()).toBe(145);
  await choose('PayPal');
  expect(total()).toBe(155);

  // The shopper turns back to PayPal while the request that applies APPLE is unanswered. The
  // removal has to follow that answer: if it were skipped because no code is on the order yet, the
  // late answer would leave the total at 145.
  const letGo = hold(answers, 'PUT /checkout/v1/orders/*/promocodes');
  const applying = choose('ApplePay');
  await flushPromises();
  const removing = choose('PayPal');
  letGo();
  await Promise.all([applying, removing]);
  expect(total()).toBe(155);
  expect(checkout().isPromoCodeProcessing).toBe(false);

  // It takes the place of the shopper's own only for that long.
  await checkout().applyPromoCode('TEN');
  await choose('ApplePay');
  expect(orders[0]!.promocode).toBe('APPLE');
  await choose('PayPal');
  expect(orders[0]!.promocode).toBe('TEN');
});

test('an order that can’t be changed says so, and can be tried again', async () => {
  const { beginning, answers } = openCheckout();
  const patch = answers[PATCH]!;
  // A bare status without a list of errors has no message to show, so the banner falls back on the
  // store's general text.
  answers[PATCH] = { status: 400 };
  await checkout().initialize(beginning);
  expect(checkout()).toMatchObject({ error: 'patch', isLoading: false, flashBannerProps: { visible: true } });
  answers[PATCH] = patch;
  // The error "patch" leaves this way open, whereas "fatal" would make `patchCheckout` return at
  // once.
  await checkout().patchCheckout(true);
  expect(checkout().error).toBeUndefined();
  expect(total()).toBe(155);
});

test('an order that takes no more changes gives way to a new one with the same choices', async () => {
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  const patch = answers[PATCH] as (request: Request) => Answer;
  // Only order 100 is closed. The change goes through on its successor 101, which shows that the
  // choices are read again and sent to the new order.
  answers[PATCH] = request => (request.path.endsWith('100') ? UNKNOWN_ORDER : patch(request));
  checkout().setShippingOption(makeShippingOption(2, 20));
  await checkout().patchCheckout(true);
  expect(checkout()).toMatchObject({ checkoutData: { id: 101 }, error: undefined, isLoading: false });
  // The second delivery has moved along: 150 and 20. With the preselected one it would be 155.
  expect(total()).toBe(170);
});

test('an order whose bag has changed in another tab is not charged, and the one that takes its place is', async () => {
  const { beginning, orders, countCharges, changeBagElsewhere } = openCheckout();
  await checkout().initialize(beginning);
  changeBagElsewhere(2);
  // Neither outcome is reported, because the purchase stops before the charge: it has not
  // succeeded, and no payment has failed.
  expect((await place(beginning.userId)).outcomes).toEqual([]);
  expect(countCharges()).toBe(0);
  await checkout().resetCheckout();
  expect((await place(beginning.userId)).outcomes).toEqual(['placed']);
  // One entry for each order in the order of creation: the outdated one was not charged, and its
  // successor was charged once.
  expect(orders.map(({ charges }) => charges.length)).toEqual([0, 1]);
});

test('a shoe that was taken out while its order was on its way isn’t in the order of the next opening', async () => {
  const { beginning, answers, orders, changeBagElsewhere } = openCheckout();
  setBag(2);
  changeBagElsewhere(2);
  // The first creation stays unanswered while the second opening runs to its end. That opening is
  // awaited before `letGo`, so the test would hang if it queued behind the one that was left.
  const letGo = hold(answers, 'POST /checkout/v1/orders');
  const left = checkout().initialize(beginning);
  await flushPromises();
  setBag(1);
  changeBagElsewhere(1);
  await checkout().initialize(beginning);
  letGo();
  await left;
  const { checkoutData } = checkout();
  // Looked up by its id, because the list can also hold the order of the opening that was left,
  // with two shoes.
  expect(orders.find(({ id }) => id === checkoutData!.id)!.body.items).toMatchObject([{ quantity: 1 }]);
});

// The former order costs 155. The alert is due at 170, which is more, but not at 130, because a
// shopper needs no warning of a lower price.
test.each([
  ['dearer', 170, true],
  ['cheaper', 130, false],
])('an order that is %s than the one whose payment page was left says so', async (_, price, isTold) => {
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  const create = answers['POST /checkout/v1/orders'] as () => Answer;
  const patch = answers[PATCH] as (request: Request) => Answer;
  // Copies the answer and replaces only its total. Both the creation and the change answer with
  // this price, because the store shows the total of the change whenever there are choices to
  // send.
  const setPrice = (answer: Answer) => {
    const { body } = answer as { body: { checkoutOrder: object } };
    return { body: { ...body, checkoutOrder: { ...body.checkoutOrder, grandTotal: price } } };
  };
  answers['POST /checkout/v1/orders'] = () => setPrice(create());
  answers[PATCH] = request => setPrice(patch(request));
  await checkout().resetCheckout();
  expect(total()).toBe(price);
  expect(getStoreState().alert.visible).toBe(isTold);
});

test('a promo code that the changed bag is too small for is left out, which is told', async () => {
  const { beginning, answers } = openCheckout({ isMember: false });
  setBag(2);
  await checkout().initialize(beginning);
  await checkout().applyPromoCode('TEN');
  setBag(1);
  const message = 'Only for larger orders.';
  // The code was accepted for two shoes and is refused from here on, so the refusal meets the
  // attempt to put it on the new order.
  answers['PUT /checkout/v1/orders/*/promocodes'] = { status: 400, body: { errors: [{ message }] } };
  await checkout().resetCheckout();
  // A refused code does not cost the shopper the order. The total is 150, without the 10 off and
  // also without a delivery, because this guest has no address to send.
  expect(checkout()).toMatchObject({
    checkoutData: { id: 101, checkoutOrder: { grandTotal: 150 } },
    error: undefined,
    flashBannerProps: { visible: true, text: message },
  });
});

test('a code that is taken off while the bag changes stays off', async () => {
  const { beginning, answers } = openCheckout();
  setBag(1);
  await checkout().initialize(beginning);
  await checkout().applyPromoCode('TEN');
  // The renewal begins while the removal is unanswered. If it didn't wait for that, it would still
  // find TEN and put it on order 101, and the total would be 145 instead of 155.
  const letGo = hold(answers, 'DELETE /checkout/v1/orders/*/promocodes');
  const removing = checkout().removePromoCode();
  await flushPromises();
  setBag(2);
  const renewing = checkout().resetCheckout();
  letGo();
  await Promise.all([removing, renewing]);
  expect(checkout().checkoutData!.id).toBe(101);
  expect(total()).toBe(155);
});

test('an order whose bag has changed is never paid when a new one can’t be made', async () => {
  const { beginning, answers, orders } = openCheckout();
  setBag(1);
  await checkout().initialize(beginning);
  setBag(2);
  const create = answers['POST /checkout/v1/orders']!;
  // The order for one shoe still exists in the store while the bag has two, and its successor
  // can't be made. The error "fatal" marks that, and a later `patchCheckout` must neither clear it
  // nor make the old order payable again.
  answers['POST /checkout/v1/orders'] = { status: 400 };
  await checkout().resetCheckout();
  // The shopper returns from another page.
  await checkout().patchCheckout(true);
  expect(checkout().error).toBe('fatal');
  answers['POST /checkout/v1/orders'] = create;
  await checkout().resetCheckout();
  // The refused creation didn't reach the stub that makes orders, so the second order in the list
  // is the one made after the refusal ended.
  expect(checkout()).toMatchObject({ checkoutData: { id: orders[1]!.id }, error: undefined });
});

describe('what the platform refuses for good', () => {
  const CHARGE = 'POST /checkout/v1/orders/*/charges';
  const PUT = 'PUT /checkout/v1/orders/*/promocodes';
  // An answer that trying again won't change. Its message is what the shopper reads, in the banner
  // or through `onError`.
  const refuse = (message: string) => ({ status: 400, body: { errors: [{ code: 10010, message }] } });

  test('when it is charged, is told and ordered anew, without a code that has ended', async () => {
    const { beginning, answers, orders } = openCheckout();
    await checkout().initialize(beginning);
    await checkout().applyPromoCode('TEN');
    // Both requests have to be refused. The first makes the store replace the order, and the
    // second keeps TEN off the new one. The total rises from 145 to 155, which the lost code
    // explains.
    answers[CHARGE] = refuse('The code has expired.');
    answers[PUT] = refuse('The code has expired.');
    const onError = jest.fn();
    const callbacks = { onSuccess: jest.fn(), onError, onWebViewRedirect: jest.fn() };
    await checkout().placeOrder({ userId: beginning.userId, ...callbacks });
    expect(onError).toHaveBeenCalledWith('The code has expired.');
    expect(orders).toHaveLength(2);
    expect(total()).toBe(155);
    expect(checkout()).toMatchObject({
      error: undefined,
      selectedPaymentMethod: { method: 'CreditCardEnding' },
    });
  });

  test('because the price has risen, is ordered anew, and told by its new total', async () => {
    const { beginning, answers, orders } = openCheckout();
    await checkout().initialize(beginning);
    answers[CHARGE] = refuse('Declined.');
    const create = answers['POST /checkout/v1/orders'] as () => Answer;
    // Raises the price of the new order only after the stub has made it. The change that follows
    // then answers with 200 and 5 for the delivery. No code was lost and no choice is new, so
    // nothing but the alert explains the rise from 155.
    answers['POST /checkout/v1/orders'] = () => {
      const answer = create();
      orders.at(-1)!.total = 200;
      return answer;
    };
    expect((await place(beginning.userId)).outcomes).toEqual([]);
    expect(total()).toBe(205);
    expect(getStoreState().alert).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
  });

  test('as a card that was deleted on another phone isn’t offered any more', async () => {
    const cards = [makeCard('visa'), makeCard('mastercard')];
    const { beginning, answers } = openCheckout({ cards });
    await checkout().initialize(beginning);
    answers['POST /payment/v1/intents/*/instruments'] = refuse('This saved card does not exist.');
    // Visa goes from the list that `openCheckout` was given, but only after the checkout has
    // preselected it. The store learns of that through the refused payment.
    cards.shift();
    expect((await place(beginning.userId)).outcomes).toEqual(['failed']);
    expect(checkout()).toMatchObject({
      selectedPaymentMethod: undefined,
      userPaymentTokens: [{ id: 'mastercard' }],
    });
  });

  test('as a delivery is not exchanged for another, but waits for the shopper', async () => {
    const { beginning, answers } = openCheckout();
    await checkout().initialize(beginning);
    const patch = answers[PATCH] as (request: Request) => Answer;
    // Refuses the second delivery on whichever order asks for it. Order 100 is therefore replaced,
    // and 101 refuses as well. The store keeps 101 without the choice and shows the message,
    // instead of making one order after another.
    answers[PATCH] = request => {
      const { shippingOption } = request.body as { shippingOption: { shippingService: { id: number } } };
      return shippingOption.shippingService.id === 2 ? refuse('Express has ended.') : patch(request);
    };
    checkout().setShippingOption(makeShippingOption(2, 20));
    await checkout().patchCheckout(true);
    expect(checkout()).toMatchObject({
      checkoutData: { id: 101 },
      error: 'patch',
      flashBannerProps: { visible: true, text: 'Express has ended.' },
      isLoading: false,
    });
    checkout().setShippingOption(makeShippingOption(1, 5));
    await checkout().patchCheckout(true);
    expect(checkout().error).toBeUndefined();
    expect(total()).toBe(155);
  });

  test('as an address leaves nothing to try again once that is deleted', async () => {
    const { beginning, answers } = openCheckout();
    answers[PATCH] = refuse('No deliveries to this street.');
    await checkout().initialize(beginning);
    expect(checkout().error).toBe('patch');
    // It isn't chosen any more as soon as its deletion begins.
    checkout().setShippingAddress(undefined);
    // The address is already unset at this point, so the deletion can't recognise it as the chosen
    // one by its id. It still has to clear the error, because without an address there is nothing
    // to send again.
    checkout().onAddressDelete('home');
    expect(checkout()).toMatchObject({ error: undefined, shippingAddress: undefined });
  });
});

describe('a checkout that opens again', () => {
  const PUT = 'PUT /checkout/v1/orders/*/promocodes';
  const BOOK = 'GET /account/v1/users/*/addresses';

  test('has the code of a guest who has logged in, and not for the next member', async () => {
    const { store, beginning } = openCheckout({ isMember: false });
    await checkout().initialize(beginning);
    await checkout().applyPromoCode('TEN');
    const getCode = () => checkout().checkoutData!.checkoutOrder.promocode;

    // The merge is planned before the login, from a state in which the guest's bag is still the
    // current one. After `doLoginSuccess` the same call would read the member's state.
    store.dispatch(planMerges(getStoreState(), MEMBER));
    store.dispatch(doLoginSuccess(MEMBER));
    await checkout().initialize({ bagId: MEMBER.bagId, userId: MEMBER.id, email: MEMBER.email });
    expect(getCode()).toBe('TEN');

    // Another account with a bag of its own. The merge is planned for it too, but this time the
    // guest in between has chosen no code that could come along.
    const next = { ...MEMBER, id: 2, bagId: 'next-bag' };
    store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
    store.dispatch(planMerges(getStoreState(), next));
    store.dispatch(doLoginSuccess(next));
    await checkout().initialize({ bagId: next.bagId, userId: next.id, email: MEMBER.email });
    expect(getCode()).toBeUndefined();
  });

  test('has what a member has chosen, but nothing of it when somebody else signs in before the answer', async () => {
    const { store, beginning, answers } = openCheckout();
    // The type is a tuple of one address, which lets `body[0]` be spread without a check. The
    // second address differs from it only by its id.
    const { body } = answers[BOOK] as { body: [object] };
    answers[BOOK] = { body: [...body, { ...body[0], id: 'friend' }] };
    await checkout().initialize(beginning);
    checkout().setShippingAddress(checkout().userAddresses.find(({ id }) => id === 'friend'));
    const letGo = hold(answers, PUT);
    const applying = checkout().applyPromoCode('TEN');
    await flushPromises();
    // Goes through a guest session, as a real change of accounts does. `keepBagChoices` runs while
    // the guest is active, so what it clears is the guest's choices and not those the member made
    // before.
    const signIn = (member: typeof MEMBER) => {
      // In between a guest chooses, and gives it up again.
      store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
      keepBagChoices({ addressId: undefined, promoCode: undefined });
      store.dispatch(planMerges(getStoreState(), member));
      store.dispatch(doLoginSuccess(member));
      return checkout().initialize({ bagId: member.bagId, userId: member.id, email: member.email });
    };
    // The other member opens a checkout while the first one's code is unanswered. The late answer
    // belongs to the first member's bag: here the total stays 155 with the default address, and
    // the first member finds 145 and the friend's address on returning.
    const opening = signIn({ ...MEMBER, id: 2, bagId: 'next-bag' });
    letGo();
    await Promise.all([applying, opening]);
    expect(total()).toBe(155);
    expect(checkout().shippingAddress?.id).toBe('home');
    await signIn(MEMBER);
    expect(total()).toBe(145);
    expect(checkout().shippingAddress?.id).toBe('friend');
  });

  test('tells once that a code doesn’t fit the bag, and has it again when it does', async () => {
    const { beginning, answers, getRequests } = openCheckout();
    setBag(2);
    await checkout().initialize(beginning);
    await checkout().applyPromoCode('TEN');
    const accept = answers[PUT]!;
    answers[PUT] = { status: 400, body: { errors: [{ message: 'Only for larger orders.' }] } };

    // Gives the total, the text of the banner and the number of requests for a code so far. The
    // last tells whether this opening has asked for the code at all.
    const open = async () => {
      await checkout().initialize(beginning);
      return [total(), checkout().flashBannerProps.text, getRequests(PUT).length];
    };
    setBag(1);
    // The first request was accepted for two shoes, and the second is refused for one. The next
    // opening still counts two: with the same bag the code is not tried again, so the message
    // doesn't come back either.
    expect(await open()).toEqual([155, 'Only for larger orders.', 2]);
    expect(await open()).toEqual([155, '', 2]);
    answers[PUT] = accept;
    setBag(2);
    expect(await open()).toEqual([145, '', 3]);
  });

  test('has a code that only the order before was too small for, which arrives late', async () => {
    const { beginning, answers, getRequests } = openCheckout();
    setBag(1);
    await checkout().initialize(beginning);
    await checkout().applyPromoCode('TEN');
    const letGo = hold(answers, 'POST /checkout/v1/orders');
    const left = checkout().initialize(beginning);
    await flushPromises();
    // The bag grows while an order for one shoe is on its way. The refusal that follows is about
    // that smaller order, so it must not be remembered as one for the bag with two shoes.
    setBag(2);
    const accept = answers[PUT]!;
    answers[PUT] = { status: 400, body: { errors: [{ message: 'Only for larger orders.' }] } };
    letGo();
    await left;
    answers[PUT] = accept;
    await checkout().initialize(beginning);
    expect(total()).toBe(145);
    // One request when the shopper applies the code, one that is refused for the late order, and
    // one that is accepted at the last opening.
    expect(getRequests(PUT)).toHaveLength(3);
  });

  test('goes to the last address no more when the bag was emptied in between, but keeps the code', async () => {
    const { beginning, answers } = openCheckout();
    const { body } = answers[BOOK] as { body: [object] };
    answers[BOOK] = { body: [...body, { ...body[0], id: 'friend' }] };
    setBag(1);
    await checkout().initialize(beginning);
    await checkout().applyPromoCode('TEN');
    checkout().setShippingAddress(checkout().userAddresses.find(({ id }) => id === 'friend'));
    // Emptying the bag ends the choice of the address, though the same shoe returns at once. The
    // code outlives it, hence 145 below.
    setBag(0);
    setBag(1);
    await checkout().initialize(beginning);
    expect(checkout().shippingAddress?.id).toBe('home');
    expect(total()).toBe(145);
  });

  test('has the code that was applied to the bag, also after an hour too busy for it', async () => {
    const { beginning, answers, getRequests } = openCheckout();
    await checkout().initialize(beginning);
    await checkout().applyPromoCode('TEN');
    const accept = answers[PUT]!;
    // Too many requests is no verdict on the code. The opening fails as a whole instead of going
    // on without the discount, and the code stays with the bag for the next opening.
    answers[PUT] = { status: 429, body: { errors: [{ message: 'Too many requests' }] } };
    await checkout().initialize(beginning);
    expect(checkout().error).toBe('fatal');
    // One request from the shopper and three from the opening, which tries again before it gives
    // up.
    expect(getRequests(PUT)).toHaveLength(4);
    answers[PUT] = accept;
    await checkout().initialize(beginning);
    expect(total()).toBe(145);

    await checkout().removePromoCode();
    await checkout().initialize(beginning);
    expect(total()).toBe(155);
  });

  test('sends the bag to the chosen address, as long as that is saved', async () => {
    const { beginning, answers } = openCheckout();
    const { body } = answers[BOOK] as { body: [object] };
    const office = { ...body[0], id: 'office' };
    answers[BOOK] = { body: [...body, office] };
    await checkout().initialize(beginning);
    expect(checkout().shippingAddress?.id).toBe('home');
    checkout().setShippingAddress(checkout().userAddresses.find(({ id }) => id === 'office'));
    await checkout().initialize(beginning);
    expect(checkout().shippingAddress).toMatchObject({ id: 'office', email: beginning.email });
    // The office is no longer in the address book. The remembered choice then finds no match, and
    // the default address takes its place.
    answers[BOOK] = { body };
    await checkout().initialize(beginning);
    expect(checkout().shippingAddress?.id).toBe('home');
  });

  const instrument = { id: 'typed', method: 'CreditCard', option: 'VISA', amounts: [] };
  test.each([
    ['PayPal, if its page was left', { method: 'PayPal' } as const, { method: 'PayPal' }],
    ['nothing, if a typed card was', { method: 'CreditCard', instrument } as const, undefined],
  ])(
    'preselects %s, and its address, when the app was closed, unless another one was chosen since',
    async (_, selected, expected) => {
      // Sends the shopper to a page of the bank. The payment stays unfinished, and the next
      // opening takes its method and its address from there.
      const charge = () => ({ status: 'Processing', redirectUrl: 'https://bank.example/1' });
      const { beginning, answers } = openCheckout({
        charge,
        answers: { 'PUT /payment/v1/intents/*/instruments/*': { body: instrument } },
      });
      await checkout().initialize(beginning);
      checkout().setSelectedPaymentMethod(selected);
      // Chosen before it is in the address book. It is added to the book below, because an opening
      // uses the address of an unfinished payment only if it is still saved.
      const office = { ...checkout().userAddresses[0]!, id: 'office' };
      checkout().setShippingAddress({ ...office, email: beginning.email });
      await place(beginning.userId);
      const [home] = checkout().userAddresses;
      answers[BOOK] = { body: [home, office] };
      const openAgain = () => {
        // The app is closed, which forgets what was chosen for the bag.
        keepBagChoices({ addressId: undefined });
        return checkout().initialize(beginning);
      };
      await openAgain();
      expect(checkout().selectedPaymentMethod).toEqual(expected);
      expect(checkout().shippingAddress?.id).toBe('office');
      // Choosing an address also rewrites the one that the unfinished payment carries. Without
      // that, the next opening would go back to the office.
      checkout().setShippingAddress(home);
      await openAgain();
      expect(checkout().shippingAddress?.id).toBe('home');
    },
  );
});

describe('a checkout that was left', () => {
  test('leaves the thanks for a later purchase by Apple Pay as they are', async () => {
    const { beginning, answers } = openCheckout();
    await checkout().initialize(beginning);
    await place(beginning.userId);
    const [payment] = getStoreState().keptPayments;
    const letGo = hold(answers, 'POST /checkout/v1/orders');
    const left = checkout().initialize(beginning);
    await flushPromises();
    // Shown while the creation of another order is unanswered. When that answer comes, its
    // checkout has ended, so order 100 must stay on the page.
    checkout().showPaidOrder(payment!, 'Cart');
    letGo();
    await left;
    expect(checkout()).toMatchObject({ checkoutData: { id: 100 }, isLoading: false, isInitializing: false });
  });

  test('never gives its order to the next shopper', async () => {
    const { beginning, answers } = openCheckout();
    const letGo = hold(answers, 'POST /checkout/v1/orders');
    const left = checkout().initialize(beginning);
    await flushPromises();
    // The guest's opening ends before the member's order arrives. That order carries another
    // person's address and cards, so its answer has to be dropped entirely.
    await checkout().initialize({ bagId: GUEST.bagId, userId: GUEST.id });
    const order = checkout().checkoutData;
    letGo();
    await left;
    expect(order).toBeDefined();
    expect(checkout()).toMatchObject({ checkoutData: order, shippingAddress: undefined, isLoading: false });
  });

  test('doesn’t renew the next order when it learns that its own takes no more changes', async () => {
    const redirect = () => ({ status: 'Processing', redirectUrl: 'https://bank.example/1' });
    const { beginning, answers, orders } = openCheckout({ charge: redirect });
    await checkout().initialize(beginning);
    await place(beginning.userId);
    await checkout().initialize(beginning);
    const patch = answers[PATCH] as (request: Request) => Answer;
    // Order 101 refuses the change, and the store first asks whether the earlier payment went
    // through. That question is held while the third opening makes order 102. The answer then
    // finds its checkout closed; a renewal at that point would make a fourth order.
    answers[PATCH] = request => (request.path.endsWith('101') ? UNKNOWN_ORDER : patch(request));
    const letGo = hold(answers, 'GET /checkout/v1/orders/*/charges/*');
    const left = checkout().patchCheckout(true);
    await flushPromises();
    await checkout().initialize(beginning);
    letGo();
    await left;
    expect(orders).toHaveLength(3);
    expect(checkout()).toMatchObject({ checkoutData: { id: 102 }, error: undefined });
  });

  test('doesn’t mix its changes with those of the next order', async () => {
    const { beginning, answers } = openCheckout();
    const letGo = hold(answers, PATCH);
    const left = checkout().initialize(beginning);
    // The order is in the store before its change is answered, so this waits for the state:
    // `initialize` itself doesn't resolve as long as the change is held.
    await waitFor(() => expect(checkout().checkoutData).toBeDefined());
    await flushPromises();
    const next = checkout().initialize(beginning);
    await waitFor(() => expect(checkout().checkoutData?.id).toBe(101));
    letGo();
    await Promise.all([left, next]);
    expect(checkout()).toMatchObject({ checkoutData: { id: 101 }, error: undefined, isLoading: false });
    expect(total()).toBe(155);
  });
});

test('the saved cards stay also when only the creation of an order lists them', async () => {
  const { beginning, answers } = openCheckout();
  const patch = answers[PATCH] as (request: Request) => { body: object };
  // The answers to changes come without cards. The list has to be taken from the created order, or
  // the renewal would leave it empty.
  answers[PATCH] = request => ({ body: { ...patch(request).body, userPaymentTokens: undefined } });
  await checkout().initialize(beginning);
  await checkout().resetCheckout();
  expect(checkout().userPaymentTokens).toHaveLength(1);
});

test('a guest without a known address has an order and nothing that is sent with it', async () => {
  const { beginning, getRequests } = openCheckout({ isMember: false, cards: [] });
  await checkout().initialize(beginning);
  expect(checkout()).toMatchObject({ shippingAddress: undefined, isLoading: false, error: undefined });
  // Without an address the opening ends before the change, so no request is sent that the platform
  // could refuse.
  expect(getRequests(PATCH)).toHaveLength(0);
});
