import assert from 'node:assert/strict';

import { onBothPhones, startAsMember } from './phone.ts';

onBothPhones('a member finds an order, and shares its invoice', async phone => {
  await startAsMember(phone);
  await phone.tap('Account');
  await phone.tap('My Orders');
  await phone.see('DELIVERED');
  await phone.tap('VIEW ORDER');
  await phone.see('Order Placed: Apr 15, 2022');
  await phone.tap('Invoice no.1');
  await phone.tap('download');
  assert.match(await phone.closeShareSheet(), /^\/documents\/mk_invoice_\w{6}\.pdf$/);
});
