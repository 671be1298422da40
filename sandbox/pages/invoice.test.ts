import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addToBag, orderBag } from '../testing/checkout.ts';
import { openShop } from '../testing/shop.ts';

const SHANGHAI = {
  firstName: '伟',
  lastName: '张',
  addressLine1: '世纪大道100号',
  city: { name: '上海' },
  country: { id: 42 },
  zipCode: '200120',
};

test('an invoice brings the Chinese signs along that it shows, and no others', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const member = await shop.member();
  await addToBag(member);
  const { path, checkout, payWith } = await orderBag(member);
  await member.call(`PATCH ${path}`, { shippingAddress: SHANGHAI });
  assert.equal((await payWith('ApplePay')).body.status, 'Completed');

  const documents = `/account/v1/orders/${checkout.checkoutOrder.orderId}/documents`;
  const [{ fileId }] = (await member.call(`GET ${documents}`)).body;
  const { body: file } = await member.call(`GET ${documents}/${fileId}`);
  assert.match(file, /NotoSansSC[^]*FontFile2/);
  assert.ok(file.length < 50_000);
});
