import { SCENES } from '../pictures/sceneList.ts';
import { MEDIA_PATH } from '../pictures/urls.ts';

/** One node of a content entry, as the content service sends it. */
export type Component = Readonly<Record<string, unknown>>;

interface CustomOptions {
  /** The editor's name for it; some lists show it. */
  name?: string;
  displayOptions?: Record<string, string>;
}

export const custom = (
  customType: string,
  fields: Record<string, Component>,
  options: CustomOptions = {},
): Component => ({
  type: 'custom',
  customType,
  name: options.name ?? customType,
  fields,
  displayOptions: options.displayOptions ?? {},
});

export const list = (...components: Component[]): Component => ({ type: 'list', components });

export const value = (content: string | number | boolean): Component => ({ type: 'value', value: content });

export const link = (url: string, text = ''): Component => ({ type: 'link', url, text });

export const date = (time: Date): Component => ({ type: 'date', utcDate: time.toISOString() });

/** Points at something of the catalogue; without values it points at nothing. */
export const reference = (facets: Record<string, string | number> = {}): Component => ({
  type: 'reference',
  facets: Object.entries(facets).map(([key, content]) => ({ key, value: String(content) })),
});

export const set = (setId: number | '' = ''): Component => custom('set', { setId: value(setId) });

/** Apps take the first picture that is as wide as their screen. */
const ASSET_WIDTHS = [800, 2048];

export const picture = (scene: string, alt: string, widths: readonly number[] = ASSET_WIDTHS): Component => {
  const [width, height] = SCENES[scene]!.size;
  return {
    type: 'image',
    alt,
    assets: widths.map(assetWidth => ({
      source: `${MEDIA_PATH}/content/${scene}_${assetWidth}.webp`,
      width: assetWidth,
      height: Math.round((assetWidth * height) / width),
    })),
  };
};

/** The picture wrapped as editors place it. */
export const image = (...of: Parameters<typeof picture>): Component =>
  custom('media', { image: picture(...of) });

/** Where a tile, a row or a button leads: one of these, the others stay empty. */
export interface Target {
  category?: number;
  set?: number;
  slug?: string;
  collection?: string;
}

export const target = ({
  category,
  set: setId,
  slug = '',
  collection,
}: Target): Record<string, Component> => ({
  category: reference(category ? { id: category } : {}),
  slug: value(slug),
  set: set(setId),
  curatedSelection: reference(collection ? { slug: collection } : {}),
});

/** Picks the text of the asked language. */
export type Say = (english: string, chinese: string) => string;
