import { constants } from '@/api/constants';

import type { ContentComponent, ContentSearchResponse } from '../content/requests';

/** Builds what the content service sends. */
type Fields = ContentComponent['fields'];

export const custom = (customType: string, fields: Fields = {}, rest: Partial<ContentComponent> = {}) => ({
  type: 'custom',
  customType,
  fields,
  ...rest,
});
export const list = (...components: ContentComponent[]) => ({ type: 'list', components });
export const value = (content: ContentComponent['value']) => ({ type: 'value', value: content });
export const link = (url: string, text = '') => ({ type: 'link', url, text });
export const set = (setId: number | string) => custom('set', { setId: value(setId) });
export const reference = (key: string, content: string) => ({
  type: 'reference',
  facets: [{ key, value: content }],
});
export const media = (...assets: [source: string, width: number, height: number][]) =>
  custom('media', {
    image: {
      type: 'image',
      alt: 'Alt',
      assets: assets.map(([source, width, height]) => ({ source, width, height })),
    },
  });

/** An entry for this environment. */
export const page = (...components: ContentComponent[]): ContentSearchResponse => ({
  entries: [{ environmentCode: constants.environmentCode, components }],
});
