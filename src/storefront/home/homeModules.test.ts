import { constants } from '@/api/constants';

import type { ContentComponent } from '../content/requests';
import { custom, link, list, media, page, reference, set, value } from '../testing/content';
import { parseHomeCMSDataToComponentData } from './homeModules';

const DATES = {
  startDateTime: { type: 'date', utcDate: '2030-01-01T00:00:00Z' },
  endDateTime: { type: 'date', utcDate: '2030-02-01T00:00:00Z' },
};
const image = expect.objectContaining({ source: expect.stringContaining('/a.webp'), aspectRatio: 2 });

test.each<[string, ContentComponent, object]>([
  [
    'a bar with a set without a title',
    custom('mobileAnnouncement', {
      announcementText: value('Sale'),
      productSet: custom('productSet', { set: set(5), title: value('') }),
      ...DATES,
    }),
    { name: 'announcement', text: 'Sale', productSet: { setId: 5, title: 'Products' }, dates: undefined },
  ],
  [
    'a countdown to a category',
    custom('mobileAnnouncementWithCountdown', {
      productCategory: custom('productCategory', {
        categoryById: {
          type: 'reference',
          facets: [...reference('name', 'Shoes').facets, ...reference('id', '12').facets],
        },
      }),
      ...DATES,
    }),
    {
      productCategory: { id: '12', name: 'Shoes' },
      dates: { startDateTime: '2030-01-01T00:00:00Z', endDateTime: '2030-02-01T00:00:00Z' },
    },
  ],
  [
    'a carousel',
    custom('heroCarousel', {
      slides: list(
        custom('slide', { image: media(['/a.webp', 4000, 2000]), callToAction: link('/sets/a', 'Go') }),
        custom('slide'),
      ),
    }),
    {
      slides: [
        { imageText: '', image, callToAction: { url: '/sets/a', text: 'Go' } },
        expect.objectContaining({ callToAction: { url: '', text: '' } }),
      ],
    },
  ],
  [
    'a promotion on the shop’s own site',
    custom('mobilePromoBlock', { image: media(['/a.webp', 2000, 4000]), url: link('/sets/a') }),
    { name: 'promoBlock', headline: '', image, url: `${constants.tenant_url}/sets/a` },
  ],
  [
    'a promotion whose editor forgot the slash',
    custom('mobilePromoBlock', { url: link('sets/a') }),
    { url: `${constants.tenant_url}/sets/a` },
  ],
  ['a promotion without a target', custom('mobilePromoBlock', {}), { url: '' }],
  [
    'a promotion elsewhere',
    custom('mobilePromoBlock', { url: link('HTTPS://journal.example/x') }),
    { url: 'HTTPS://journal.example/x' },
  ],
  [
    'an invitation without a picture of its own',
    custom('mobileReferAFriendBanner', {
      image: media(),
      sourceInApp: custom('source', {}, { displayOptions: { source: 'app-home' } }),
    }),
    { title: '', body: '', source: 'app-home', image: undefined },
  ],
  ['a set', custom('mobileProductSet', { set: set(5) }), { setId: 5, canViewMore: false, title: '' }],
])('reads %s', (_, component, expected) => {
  expect(parseHomeCMSDataToComponentData(page(component))).toEqual([expect.objectContaining(expected)]);
});
