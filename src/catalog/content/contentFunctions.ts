import { constants } from '@/api/constants';
import { WIDTH } from '@/styles/dimensions';

/** Picking out of the answers of the content service. */

type Facet = { key: string; value: string };
type ImageAsset = { source: string; width: number; height: number };

/** Content names pictures and pages by their paths. */
export const createImageUrlFromSource = (source: string): string => constants.base_url + source;
export const createTenantUrlFromSource = (source: string): string => constants.tenant_url + source;

export const findIdInFacets = <F extends Facet>(facets: readonly F[]) =>
  facets.find(({ key }) => key === 'id');
export const findSlugInFacets = <F extends Facet>(facets: readonly F[]) =>
  facets.find(({ key }) => key === 'slug');

/** Assets come in rising width, so this is the smallest one that fills the width. */
export const getBestAssetFromAssets = <Asset extends ImageAsset>(assets: readonly Asset[], width = WIDTH) =>
  assets.find(asset => asset.width >= width) ?? assets.at(-1);

/** One space holds the entries of all environments. */
export const getRelevantEntryFromContentRes = <Entry extends { environmentCode: string }>(
  response?: { entries?: readonly Entry[] } | null,
): Entry | undefined =>
  response?.entries?.find(({ environmentCode }) => environmentCode === constants.environmentCode);

/** Null counts as defined. */
export const isDefined = <Value>(value: Value | undefined): value is Value => value !== undefined;
