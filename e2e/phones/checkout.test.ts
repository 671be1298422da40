import type { Shop } from '../../sandbox/testing/shop.ts';
import { onBothPhones, onIPhone, startAsMember, startWithShoe } from './phone.ts';
import type { Phone } from './phone.ts';

/** With a member who has just logged in. */
async function openFullBag(phone: Phone, shop: Shop) {
  await shop.call('POST /sandbox/reset', { scenario: 'filled-bag' });
  await startAsMember(phone);
  await phone.tap('bag');
}

onIPhone('a guest buys a shoe by Apple Pay alone', async phone => {
  await startWithShoe(phone);
  await phone.tap(/Check out with/);
  await phone.paySheet();
  await phone.see('Thank you for your order!');
  await phone.see(/robin@mirelka.example/);
});

onIPhone('a member closes the sheet of an order, and pays it the next time', async (phone, shop) => {
  await openFullBag(phone, shop);
  await phone.tap(/^CHECKOUT/);
  await phone.tap(/PAYMENT DETAILS/);
  await phone.tap('Apple Pay');
  await phone.tap('SAVE & CONTINUE');
  await phone.tap('PLACE ORDER');
  await phone.closeSheet();
  await phone.tap('PLACE ORDER');
  await phone.paySheet();
  await phone.see('Thank you for your order!');
});

onBothPhones('a member buys the bag with the saved card', async (phone, shop) => {
  await openFullBag(phone, shop);
  await phone.tap(/^CHECKOUT/);
  await phone.see('**** 1111');
  await phone.tap('PLACE ORDER');
  await phone.see('Thank you for your order!');
  await phone.tap('No');
  await phone.tap('No');
  await phone.tap('CONTINUE SHOPPING');
  await phone.tap('bag');
  await phone.see('Your Shopping Cart is Empty');
});
