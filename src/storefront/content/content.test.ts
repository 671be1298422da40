import { inLocale } from '@/localization/testing/inLocale';
import { WIDTH } from '@/styles/dimensions';
import type { stubPlatform } from '@/testing/stubPlatform';

import { custom, list, media, page, reference, set, value } from '../testing/content';
import { createContentParser } from './createContentParser';
import { readListing, readTallImage, readWideImage } from './readers';
import type { ListingType } from './readers';
import type * as contentRequests from './requests';
import type { ContentComponent, ContentSearchResponse } from './requests';

/** Tokens are not the storefront's business. */
jest.mock('@/api/tokens/provider', () => ({ getToken: async () => ({ accessToken: 't' }) }));

const parse = createContentParser<string>({ known: ({ name }) => name ?? 'known' });
const known = (name: string) => custom('known', {}, { name });

test.each<[string, ContentSearchResponse | undefined, string[] | undefined]>([
  ['no answer', undefined, undefined],
  ['an error under a success status', { status: 'Error' } as ContentSearchResponse, undefined],
  [
    'entries for others first',
    {
      entries: [
        { environmentCode: 'elsewhere', components: [known('a')] },
        ...page(known('b')).entries!,
        ...page(known('c')).entries!,
      ],
    },
    ['b'],
  ],
  [
    'lists, also in lists, beside unknown types',
    page(known('a'), list(known('b'), custom('new'), list(known('c')), list()), value('x'), known('d')),
    ['a', 'b', 'c', 'd'],
  ],
  ['a type that every object has', page(custom('constructor')), undefined],
  ['nothing that can be shown', page(list(), custom('new')), undefined],
])('an entry with %s', (_, response, expected) => {
  expect(parse(response)).toEqual(expected);
});

test.each([
  ['the first that is wide enough', [WIDTH - 1, WIDTH + 200, WIDTH], WIDTH + 200],
  ['the last when none is', [WIDTH - 1, WIDTH - 2], WIDTH - 2],
])('of the sizes of a picture, %s is taken', (_, widths, taken) => {
  const component = custom('x', {
    image: media(...widths.map(width => [`/${width}.webp`, width, width / 2] as [string, number, number])),
  });
  const source = expect.stringMatching(new RegExp(`^http.*/${taken}\\.webp$`));
  expect(readWideImage(component, 'image')).toEqual({ source, alt: 'Alt', aspectRatio: 2 });
  expect(readTallImage(component, 'image')).toEqual({ source, alt: 'Alt', aspectRatio: 0.5 });
});

test('a picture that is missing has no address, but proportions', () => {
  expect(readWideImage(custom('x', { image: media() }), 'image')).toMatchObject({
    source: '',
    aspectRatio: 1,
  });
  expect(readWideImage(undefined, 'image')).toEqual({ source: '', alt: '', aspectRatio: 1 });
});

const everything = {
  slug: value('shoes'),
  curatedSelection: reference('slug', 'court'),
  category: reference('id', '12'),
  set: set(7),
};
const without = (...names: (keyof typeof everything)[]) =>
  Object.fromEntries(Object.entries(everything).filter(([name]) => !names.includes(name as never)));

const ALL_KINDS = ['slug', 'curatedSelection', 'category'] as const;

test.each<[string, ContentComponent['fields'], readonly Exclude<ListingType, 'set'>[], ListingType, number]>([
  ['everything', everything, ALL_KINDS, 'slug', 7],
  ['no slug', without('slug'), ALL_KINDS, 'curatedSelection', 7],
  ['a category and a set', without('slug', 'curatedSelection'), ALL_KINDS, 'category', 12],
  ['everything, in a plain list', everything, ['category'], 'category', 12],
  ['an empty slug and a set', { set: set(7), slug: value('') }, ['slug', 'category'], 'set', 7],
  ['nothing', {}, ['category'], 'set', 0],
])('a reference with %s', (_, fields, kinds, listingType, listingId) => {
  expect(readListing(custom('reference', fields), kinds)).toMatchObject({ listingType, listingId });
});

test.each([
  ['CN', 'en', 'zh-CN'],
  ['GB', 'zh', 'en-US'],
] as const)(
  'in region %s with the language %s, content is asked for in %s',
  async (region, language, expected) => {
    const { requests, routines } = inLocale({ region, language }, () => ({
      requests: require('@/testing/stubPlatform').stubPlatform(() => ({ body: {} })) as ReturnType<
        typeof stubPlatform
      >,
      routines: require('./requests') as typeof contentRequests,
    }));
    await routines.fetchContent({ codes: ['x'], environmentCode: 'elsewhere' });
    await routines.fetchProductAttributeContent({ codes: [5] });
    const [content, attributes] = requests;

    expect(content!.query).toMatchObject({ codes: 'x', 'target.language': expected });
    expect(content!.query).not.toMatchObject({ environmentCode: 'elsewhere' });
    expect(content!.headers).not.toHaveProperty('OV-Country');
    expect(attributes!.query).toEqual({
      codes: '5',
      spaceCode: 'mk_products',
      'target.language': expected.toLowerCase(),
    });
    expect(attributes!.headers).toHaveProperty('OV-Country', region);
  },
);
