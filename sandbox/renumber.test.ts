import assert from 'node:assert/strict';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { test } from 'node:test';

import { openStore } from './store.ts';

test('what was stored with the earlier numbers of sizes keeps its size, also after a second start', context => {
  const folder = mkdtempSync(join(tmpdir(), 'mirelka-'));
  context.after(() => rmSync(folder, { recursive: true }));
  const path = join(folder, 'platform.db');
  const line = (sizeId: string, scale: string) => ({ sizeId, scale });
  const order = (sizeId: string) => ({
    lines: [
      {
        ...line(sizeId, '4305'),
        product: {
          attributes: [
            { type: 0, value: sizeId },
            { type: 2, value: '4305' },
          ],
        },
      },
    ],
  });
  const records = (shoe: string, shirt: string) => ({
    bags: { lines: [line(shoe, '4305'), line('27', '16319'), line(shirt, '114')] },
    wishlists: {
      items: [
        { productId: 15750359, sizeId: shoe },
        { productId: 15750359, sizeId: '' },
      ],
    },
    orders: order(shoe),
  });
  const first = openStore(path);
  for (const [name, record] of Object.entries(records('32', '23'))) first.collection(name).put(1, record);
  first.close();
  const database = new DatabaseSync(path);
  database.exec('PRAGMA user_version = 0');
  database.close();

  for (let start = 0; start < 2; start += 1) {
    const store = openStore(path);
    for (const [name, record] of Object.entries(records('35', '51'))) {
      assert.deepEqual(store.collection(name).get(1), record);
    }
    store.close();
  }
});
