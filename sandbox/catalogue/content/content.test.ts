import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import { LOCAL_ENVIRONMENT_CODE } from '../../../config/localPlatform.ts';
import type { Call, Shop } from '../../testing/shop.ts';
import { openShop } from '../../testing/shop.ts';
import { homeComponents } from './home.ts';

let shop: Shop;
let call: Call;
before(async () => {
  shop = await openShop();
  ({ call } = await shop.guest());
});
after(() => shop.close());

interface Node {
  type?: string;
  customType?: string;
  fields?: Record<string, Node>;
  components?: Node[];
  value?: unknown;
  utcDate?: string;
  url?: string;
  source?: string;
  facets?: { key: string; value: string }[];
  assets?: { source: string; width: number; height: number }[];
}

const entriesOf = async (query: Record<string, string>) => {
  const { status, body } = await call(`GET /content/v1/search/contents?${new URLSearchParams(query)}`);
  assert.equal(status, 200);
  return body.entries as { environmentCode: string; contentTypeCode?: string; components: Node[] }[];
};

const nodesOf = (node: Node): Node[] => [
  node,
  ...[...(node.components ?? []), ...Object.values(node.fields ?? {})].flatMap(nodesOf),
];

const ENTRIES: Record<string, string[]> = {
  'mobile-home-v2': [
    'mobileAnnouncement',
    'mobileAnnouncementWithCountdown',
    'mobileProductSet',
    'heroCarousel',
    'mobilePromoBlock',
    'mobileRecentlyViewed',
    'mobileReferAFriendBanner',
    'dyCampaign',
  ],
  'mobile-shop-v3': [
    'mobileShopTabColumnListLayout',
    'mobileShopTabSectionListLayout',
    'mobileShopTabListLayout',
  ],
  'court-season': [
    'curatedSelectionsHero',
    'curatedSelectionsMediaBlocks',
    'curatedSelectionsGallery',
    'collectionList',
    'shopAllCuratedSelectionsSet',
  ],
  'earth-tones': ['curatedSelectionsHero'],
  loyalty: [
    'loyalty-header-content',
    'loyalty-ways-to-earn-points',
    'loyalty-how-to-redeem-rewards',
    'loyalty-vip-tiers-content',
    'loyalty-faq',
    'loyalty-footer-content',
    'loyalty-footer-feedback',
  ],
  'loyalty-welcome': ['loyalty-welcome'],
};

test('every entry is there in both languages, with all of its kinds of components', async () => {
  for (const [codes, types] of Object.entries(ENTRIES)) {
    const [english] = await entriesOf({ codes, 'target.language': 'en-US' });
    const [chinese] = await entriesOf({ codes, 'target.language': 'zh-CN' });
    assert.equal(english?.environmentCode, LOCAL_ENVIRONMENT_CODE);
    for (const type of types)
      assert.ok(
        english?.components.some(({ customType }) => customType === type),
        type,
      );
    assert.match(JSON.stringify(chinese?.components), /\p{Script=Han}/u, codes);
    assert.doesNotMatch(JSON.stringify(english?.components), /\p{Script=Han}/u, codes);
  }
});

test('whatever an entry points at exists: sets, categories, listings, collections, pictures, films', async () => {
  const targets = new Set<string>();
  for (const codes of Object.keys(ENTRIES)) {
    const [entry] = await entriesOf({ codes, 'target.language': 'en-US' });
    for (const { customType, fields, assets, url, facets, source } of (entry?.components ?? []).flatMap(
      nodesOf,
    )) {
      if (fields?.['setId']?.value) targets.add(`/commerce/v1/sets/${fields['setId'].value}`);
      if (fields?.['slug']?.value) targets.add(`/commerce/v1/listing/${fields['slug'].value}`);
      for (const { key, value } of facets ?? []) {
        if (key === 'id') targets.add(`/commerce/v1/listing?categories=${value}`);
        if (key === 'slug') targets.add(`/content/v1/search/contents?codes=${value}`);
      }
      const [, kind, slug] = /^\/(shopping|sets|curated-selections)\/(.+)$/.exec(url ?? '') ?? [];
      if (kind === 'shopping') targets.add(`/commerce/v1/listing/${slug}`);
      if (kind === 'sets') targets.add(`/commerce/v1/sets/${slug}`);
      if (kind === 'curated-selections') targets.add(`/content/v1/search/contents?codes=${slug}`);
      if (assets?.[0]) targets.add(assets[0].source);
      if (source?.startsWith('/')) targets.add(source);
      assert.ok(customType !== 'media' || fields?.['image'], 'media has a picture');
    }
  }
  assert.ok(targets.size > 80);
  for (const target of targets) {
    const { status, body } = await call(`GET ${target}`);
    assert.equal(status, 200, target);
    if (body.products) assert.ok(body.products.totalItems > 0, `${target} is empty`);
    if (body.entries) assert.ok(body.entries.length > 0, `${target} is empty`);
  }
});

test('products have attributes in their own space, without an environment', async () => {
  const entries = await entriesOf({
    spaceCode: 'mk_products',
    'target.language': 'en-us',
    codes: '15697696',
  });
  const table = Object.fromEntries(
    entries.map(({ contentTypeCode, components }) => [contentTypeCode, components[0]?.value]),
  );
  assert.deepEqual(Object.keys(table), ['shortDescription', 'brand', 'manufacturerSku', 'colorway']);
  assert.equal(table['shortDescription'], 'Air Jordan 1 Retro High CO.JP "Metallic Silver"');
});

test('the sale ends in the night after Sunday', () => {
  const endOn = (day: string) => {
    const home = { components: homeComponents(english => english, new Date(day)) as Node[] };
    return nodesOf(home).find(({ fields }) => fields?.['endDateTime'])?.fields?.['endDateTime']?.utcDate;
  };
  for (const [day, end] of [
    ['2024-05-04T23:59:00Z', '2024-05-06'],
    ['2024-05-05T00:00:00Z', '2024-05-06'],
    ['2024-05-05T23:59:00Z', '2024-05-06'],
    ['2024-05-06T00:00:00Z', '2024-05-13'],
  ] as const) {
    assert.equal(endOn(day), `${end}T00:00:00.000Z`, day);
  }
});

test('unknown codes have no entries', async () => {
  for (const codes of ['nothing', '__proto__', '', 'constructor', 'mobile-home-v2x'.repeat(500)]) {
    assert.deepEqual(await entriesOf({ codes, 'target.language': 'en-US' }), [], codes.slice(0, 20));
  }
});
