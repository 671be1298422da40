import { constants } from '@/api/constants';
import { WIDTH } from '@/styles/dimensions';

import type { ContentComponent } from './requests';

/** A picture in the size that the screen needs. */
export interface CMSImage {
  /** Its whole address, "" when there is none. */
  source: string;
  /** Width by height or height by width, as the record that holds it says. */
  aspectRatio: number;
  alt: string;
}

export type ListingType = 'category' | 'set' | 'slug' | 'curatedSelection';

/** Where a link into the catalogue leads. */
export interface ListingReference {
  listingType: ListingType;
  /** A category's id or else a set's. */
  listingId: number;
  slug: string;
  curatedSelectionUrl: string;
}

/** False where editors have left out the target. */
export const hasTarget = ({ listingType, listingId }: Pick<ListingReference, 'listingType' | 'listingId'>) =>
  listingType !== 'set' || !!listingId;

type Facets = NonNullable<ContentComponent['facets']>;
type Assets = NonNullable<ContentComponent['assets']>;

/** The content service returns pictures and pages as paths. */
export const createImageUrlFromSource = (source: string): string => constants.base_url + source;
export const createTenantUrlFromSource = (source: string): string =>
  constants.tenant_url + source.replace(/^\/?/, '/');

export const findIdInFacets = (facets: Facets) => facets.find(({ key }) => key === 'id');
const findSlugInFacets = (facets: Facets) => facets.find(({ key }) => key === 'slug');

/** Assets come in rising width, so this is the smallest one that fills the width. */
const getBestAssetFromAssets = (assets: Assets, width = WIDTH) =>
  assets.find(asset => asset.width >= width) ?? assets.at(-1);

/**
 * Readers of one component. They take the path to a field within it, and give something empty for whatever an
 * editor has left out: a gap in one module never costs the page.
 */
type Path = string[];

export const readField = (component: ContentComponent | undefined, ...path: Path) =>
  path.reduce((node, key) => node?.fields?.[key], component);

export const readText = (component: ContentComponent | undefined, ...path: Path): string =>
  String(readField(component, ...path)?.value ?? '');

export const readFlag = (component: ContentComponent | undefined, ...path: Path): boolean =>
  Boolean(readField(component, ...path)?.value);

export const readList = (component: ContentComponent | undefined, ...path: Path): ContentComponent[] =>
  readField(component, ...path)?.components ?? [];

/** The id of the product set in the field `set`, 0 or "" when there is none. */
export const readSetId = (component: ContentComponent | undefined, field = 'set'): number | string => {
  const id = readField(component, field, 'setId')?.value ?? 0;
  return typeof id === 'number' ? id : String(id);
};

/** The aspect ratio of a missing picture. */
const UNKNOWN_RATIO = 1;

/** The file that fits the screen, of the picture in the field. */
export const readAsset = (component: ContentComponent | undefined, ...path: Path) =>
  getBestAssetFromAssets(readField(component, ...path, 'image')?.assets ?? []);

function readImage(component: ContentComponent | undefined, path: Path) {
  const asset = readAsset(component, ...path);
  return {
    source: asset?.source ? createImageUrlFromSource(asset.source) : '',
    alt: readField(component, ...path, 'image')?.alt ?? '',
    widthByHeight: asset && asset.width > 0 && asset.height > 0 ? asset.width / asset.height : UNKNOWN_RATIO,
  };
}

/** The picture in the field, with width by height as its ratio. */
export function readWideImage(component: ContentComponent | undefined, ...path: Path): CMSImage {
  const { widthByHeight, ...image } = readImage(component, path);
  return { ...image, aspectRatio: widthByHeight };
}

/** The picture in the field, with height by width as its ratio. */
export function readTallImage(component: ContentComponent | undefined, ...path: Path): CMSImage {
  const { widthByHeight, ...image } = readImage(component, path);
  return { ...image, aspectRatio: 1 / widthByHeight };
}

/** Where a reference leads: to the first of the given kinds that it names, else to a set. */
export function readListing(
  reference: ContentComponent | undefined,
  kinds: readonly Exclude<ListingType, 'set'>[],
): ListingReference {
  const targets = {
    slug: readText(reference, 'slug'),
    category: findIdInFacets(readField(reference, 'category')?.facets ?? [])?.value ?? '',
    curatedSelection: findSlugInFacets(readField(reference, 'curatedSelection')?.facets ?? [])?.value ?? '',
  };
  const listingType = kinds.find(kind => targets[kind]) ?? 'set';
  return {
    listingType,
    listingId: listingType === 'category' ? Number(targets.category) : Number(readSetId(reference)),
    slug: targets.slug,
    curatedSelectionUrl: targets.curatedSelection,
  };
}
