import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inflateSync } from 'node:zlib';

import { addToBag, NEW_YORK, orderBag } from '../testing/checkout.ts';
import { openShop } from '../testing/shop.ts';

const SHANGHAI = {
  firstName: '伟',
  lastName: '张',
  addressLine1: '世纪大道100号',
  city: { name: '上海' },
  country: { id: 42 },
  zipCode: '200120',
};

const STREET = '12345 Northwest Martin Luther King Junior Boulevard';

/** The Latin texts of the first page, each with its place. */
const textsOf = (file: Buffer) => {
  const start = file.indexOf('stream\n') + 'stream\n'.length;
  const page = inflateSync(file.subarray(start, file.indexOf('\nendstream', start))).toString();
  return [...page.matchAll(/1 0 0 1 (\S+) (\S+) Tm[^[]*\[(.*?)\] TJ/g)].map(([, x, y, parts = '']) => {
    const codes = [...parts.matchAll(/<(\w+)>/g)].map(([, code = '']) => code).join('');
    return { x, y, text: Buffer.from(codes, 'hex').toString('latin1').trim() };
  });
};

test('an invoice wraps long lines, and brings along only the Chinese signs that it shows', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const member = await shop.member();
  await addToBag(member);
  const { path, checkout, payWith } = await orderBag(member);
  await member.call(`PATCH ${path}`, {
    shippingAddress: SHANGHAI,
    billingAddress: { ...NEW_YORK, addressLine1: STREET },
  });
  assert.equal((await payWith('ApplePay')).body.status, 'Completed');

  const documents = `/account/v1/orders/${checkout.checkoutOrder.orderId}/documents`;
  const [{ fileId }] = (await member.call(`GET ${documents}`)).body;
  const headers = { authorization: `Bearer ${member.token}` };
  const answer = await fetch(`${shop.origin}/platform${documents}/${fileId}`, { headers });
  const file = Buffer.from(await answer.arrayBuffer());
  assert.match(file.toString('latin1'), /NotoSansSC[^]*FontFile2/);
  assert.ok(file.length < 50_000);

  const street = textsOf(file).filter(({ text }) => text.length > 2 && STREET.includes(text));
  assert.equal(street.map(({ text }) => text).join(' '), STREET);
  assert.deepEqual([new Set(street.map(({ x }) => x)).size, new Set(street.map(({ y }) => y)).size], [1, 2]);
});
