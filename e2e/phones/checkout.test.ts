import { SAMPLE_MEMBER } from '../../sandbox/control/sampleData.ts';
import type { Shop } from '../../sandbox/testing/shop.ts';
import { onBothPhones, onIPhone, passSlides } from './phone.ts';
import type { Phone } from './phone.ts';

/** With a member who has just logged in. */
async function openFullBag(phone: Phone, shop: Shop) {
  await shop.call('POST /sandbox/reset', { scenario: 'filled-bag' });
  await phone.start();
  await passSlides(phone, 'LOG IN / CREATE ACCOUNT');
  await phone.type('Email', SAMPLE_MEMBER.email);
  await phone.type('Password', SAMPLE_MEMBER.password);
  await phone.tap('LOG IN');
  await phone.tap('bag');
}

onIPhone('a guest buys a shoe by Apple Pay alone', async phone => {
  await phone.start();
  await passSlides(phone, 'SKIP');
  await phone.tap('Shop');
  await phone.tap('Jordan');
  await phone.tap(/Night Shift/);
  await phone.tap('Size');
  await phone.tap('9 US');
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
