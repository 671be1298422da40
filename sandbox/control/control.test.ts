/*
 * Checks the controls that steer the local platform: scenarios, rules for answers, the request
 * log, the event stream and recorded calls. Most tests set something through a sandbox route, then
 * act as a guest and compare the answer with what the shop holds. Each test opens a shop of its
 * own and closes it in an after hook, so the rules and logs of one don't reach another. The first
 * test differs: it runs two shops on one store file and empties that file from a separate process.
 */
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';

import { addToBag, bagCount } from '../testing/checkout.ts';
import { testCatalogue } from '../testing/products.ts';
import { openShop } from '../testing/shop.ts';

test('what is still sold survives a restart, and a reset empties it under a running server', async context => {
  const folder = mkdtempSync(join(tmpdir(), 'mirelka-'));
  context.after(() => rmSync(folder, { recursive: true }));
  const storePath = join(folder, 'platform.db');
  // Both shops get the same store file, so whatever the second one knows of the guest must have
  // been written while the first was running, not when it closed.
  const first = await openShop({ storePath });
  // It never gets to close, as when the process is killed.
  context.after(() => first.close());
  const guest = await first.guest();
  await addToBag(guest);
  await addToBag(guest, { productId: 1003 });
  const wishlist = `/commerce/v1/wishlists/${guest.profile.wishlistId}`;
  await guest.call(`POST ${wishlist}/items`, { productId: 1003, merchantId: 11218 });

  // The second shop no longer sells product 1003. The bag had two lines and keeps one; the
  // wishlist held only that product and ends up empty.
  const findProduct = (id: number) => (id === 1003 ? undefined : testCatalogue.findProduct(id));
  const second = await openShop({ storePath, catalogue: { ...testCatalogue, findProduct } });
  context.after(() => second.close());
  // The token was issued by the first shop. That the second accepts it shows that sessions are in
  // the store as well.
  const headers = { authorization: `Bearer ${guest.token}` };
  const bag = `GET /commerce/v1/bags/${guest.profile.bagId}`;
  assert.equal((await second.anybody(bag, undefined, headers)).body.count, 1);
  assert.equal((await second.anybody(`GET ${wishlist}`, undefined, headers)).body.count, 0);

  const reset = join(import.meta.dirname, '..', 'reset.ts');
  // The script runs as a process of its own and learns only the folder, so it has to find the
  // store there by its file name. Its error output becomes the message of the assertion if it
  // fails.
  const { status, stderr } = spawnSync(process.execPath, [reset, 'fresh'], {
    env: { ...process.env, SANDBOX_DATA: folder },
    encoding: 'utf8',
  });
  assert.equal(status, 0, stderr);
  // The server was not restarted, yet the token is unknown to it now, so it can't be answering
  // from a copy of the old sessions.
  assert.equal((await second.anybody(bag, undefined, headers)).status, 401);
});

test('scenarios start the shop anew', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const scenarios = (await shop.call('GET /sandbox/scenarios')).body.map(
    ({ name }: { name: string }) => name,
  );
  for (const scenario of scenarios) {
    assert.equal((await shop.call('POST /sandbox/reset', { scenario })).body.scenario, scenario);
  }
  assert.equal((await shop.call('POST /sandbox/reset', { scenario: 'none' })).status, 400);
  // This guest is made before the reset and the next one after it, to show that an id isn't given
  // out again.
  const { profile: forgotten } = await shop.guest();
  await shop.call('POST /sandbox/reset', { scenario: 'filled-bag' });
  const guest = await shop.guest();
  assert.notEqual(guest.profile.id, forgotten.id);
  assert.equal(await bagCount(guest), 3);
  assert.equal(await bagCount(await shop.member()), 3);
});

test('a rule forces an answer or a delay on the next requests', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const { call, profile } = await shop.guest();
  const bag = `GET /commerce/v1/bags/${profile.bagId}`;
  // Both rules match the first request, and the one added first wins. Used up after one request,
  // it leaves the second request to the next rule, and the third reaches the platform.
  await shop.call('POST /sandbox/rules', {
    method: 'GET',
    path: '/commerce/v1/bags/*',
    status: 500,
    times: 1,
  });
  await shop.call('POST /sandbox/rules', {
    path: '/commerce/*',
    status: 201,
    body: { status: 'Error' },
    times: 1,
  });
  assert.equal((await call(bag)).status, 500);
  const { status, body } = await call(bag);
  assert.deepEqual([status, body], [201, { status: 'Error' }]);
  assert.equal((await call(bag)).status, 200);

  // A body of null is an answer too and must not be taken for a rule without a body.
  await shop.call('POST /sandbox/rules', { path: '/commerce/*', body: null, times: 1 });
  assert.equal((await call(bag)).body, null);

  await shop.call('POST /sandbox/rules', { path: '/commerce/*', delay: 60 });
  const start = performance.now();
  assert.equal((await call(bag)).status, 200);
  // Five milliseconds less than the delay are accepted, since a timer and this clock needn't agree
  // exactly.
  assert.ok(performance.now() - start >= 55);
  await shop.call('DELETE /sandbox/rules');
  assert.deepEqual((await shop.call('GET /sandbox/rules')).body, []);
});

test('a rule changes or loses the answer of work that is done', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const guest = await shop.guest();
  const path = '/commerce/v1/bags/*/items';
  await shop.call('POST /sandbox/rules', { path, lost: true, times: 1 });
  // The caller sees a broken connection, but the item is in the bag. This is the case in which an
  // app that tries again would add it twice.
  await assert.rejects(addToBag(guest));
  assert.equal(await bagCount(guest), 1);

  const body = { count: 9, bagSummary: { grandTotal: 0 }, items: [] };
  await shop.call('POST /sandbox/rules', { path, overlay: true, status: 201, body });
  const changed = await addToBag(guest);
  // The count and the empty list come from the rule. The summary is merged by field: its grand
  // total is forced to 0, while the subtotal of 200 for two pieces is the platform's own.
  assert.deepEqual([changed.status, changed.body.count, changed.body.items], [201, 9, []]);
  assert.deepEqual([changed.body.bagSummary.grandTotal, changed.body.bagSummary.subTotalAmount], [0, 200]);
  // The rule still applies here, but an error passes through it unchanged.
  assert.equal((await addToBag(guest, { productId: 99 })).status, 404);
  assert.equal(await bagCount(guest), 2);
});

test('the log tells requests apart without telling secrets', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const [first, second] = [await shop.guest(), await shop.guest()];
  // Making the guests sent requests of its own; clearing the log makes the next three calls its
  // first entries.
  await shop.call('DELETE /sandbox/requests');
  await first.call('GET /settings/v1/sitefeatures?a=1');
  await second.call('POST /account/v1/users', { password: 'Secret-1', email: 'x' });
  // A body that isn't valid JSON is refused but logged all the same.
  await first.call('POST /account/v1/users', '{broken');
  const { body: log } = await shop.call('GET /sandbox/requests');
  const text = JSON.stringify(log);
  for (const secret of [first.token, second.token, 'Secret-1']) assert.equal(text.includes(secret), false);
  const [read, write, broken] = log;
  assert.deepEqual(
    [read.service, read.method, read.path, read.query, read.status],
    ['platform', 'GET', '/settings/v1/sitefeatures', { a: '1' }, 200],
  );
  // Masks differ between the two guests and agree for the two calls of the first, although no
  // token appears in the text.
  assert.notEqual(read.headers.authorization, write.headers.authorization);
  assert.equal(read.headers.authorization, broken.headers.authorization);
  assert.deepEqual([write.status, write.body.email, broken.status], [400, 'x', 400]);
});

test('a running app hears of flags and of things to open', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  // The stream has to be open before anything is sent, as the test waits for each event on it.
  const stream = await fetch(`${shop.origin}/sandbox/events`);
  assert.match(stream.headers.get('cache-control') ?? '', /no-transform/);
  const reader = stream.body!.pipeThrough(new TextDecoderStream()).getReader();
  // Takes one chunk for exactly one event, so each event is read before the next is sent. Two in
  // one chunk would break the pattern or the parsing.
  const next = async () => {
    const { value = '' } = await reader.read();
    const [, event, data] = /^event: (.+)\ndata: (.+)\n\n$/.exec(value) ?? [];
    return [event, JSON.parse(data ?? 'null')];
  };
  // The answer sorts flags by type, booleans apart from strings, and keeps the loyalty flag that
  // was already on.
  await shop.call('POST /sandbox/flags', { enableNewCheckout: true, PDPRecommendations: 'PDP Recs' });
  const flags = {
    featureFlags: { enableLoyaltyProgram: true, enableNewCheckout: true },
    stringFlags: { PDPRecommendations: 'PDP Recs' },
  };
  assert.deepEqual(await next(), ['flags', flags]);
  assert.deepEqual((await shop.call('GET /services/flags')).body, flags);

  const push = { pushNotifType: 'abandonedProduct' };
  assert.deepEqual((await shop.call('POST /sandbox/open', { push })).body, { apps: 1 });
  assert.deepEqual(await next(), ['push', push]);
  // Unlike a push, which arrives as it was sent, a link is first resolved and reaches the app with
  // its params.
  await shop.call('POST /sandbox/open', { link: { simpleskuId: '1001' } });
  const [event, opened] = await next();
  assert.deepEqual([event, opened.params.simpleskuId], ['link', '1001']);
});

test('calls that were handed to vendor services can be read', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const calls = [{ service: 'analytics', call: 'logEvent', data: { name: 'Tap' } }];
  await shop.call('POST /sandbox/recorded', { calls });
  const { body } = await shop.call('GET /sandbox/recorded');
  assert.equal(body.length, 1);
  // The caller sends no time; the platform adds it.
  assert.deepEqual([body[0].service, body[0].data.name, typeof body[0].at], ['analytics', 'Tap', 'string']);
  await shop.call('DELETE /sandbox/recorded');
  assert.deepEqual((await shop.call('GET /sandbox/recorded')).body, []);
});
