import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { getLocalizationHeaders } from '@/localization/locale';

import { genderShape, productDetailsShape } from '../model/shapes';

const { products } = constants.url_paths;

export const fetchProductDetails = (productId: number) =>
  request({ name: 'fetchProductDetails', path: products.details(productId), answer: productDetailsShape });

/** How the platform's size positions are written in the scale of a gender. */
export const sizeScaleShape = record({
  gender: maybe(genderShape),
  sizes: list(record({ position: number, code: text })),
});
export type SizeScale = ValueOf<typeof sizeScaleShape>;

/** Only the first record is read. */
export const sizeScaleMappingShape = list(record({ scales: maybe(list(sizeScaleShape)) }));
export type SizeScaleMapping = ValueOf<typeof sizeScaleMappingShape>;

type ScaleOfProduct = { brand: number; gender?: number; sizescale: string };

/** Shoes are sold in US sizes everywhere, so the mapping is always that of the US. */
export const fetchProductSizeScale = (query: ScaleOfProduct) =>
  request({
    name: 'fetchProductSizeScale',
    path: products.sizeScale,
    query,
    headers: getLocalizationHeaders('US'),
    answer: sizeScaleMappingShape,
  });

/** The scale in which listings count their sizes. */
const LISTING_SCALE = 281;

export async function fetchListingsSizeScale(category: number): Promise<SizeScale[]> {
  const [first] = await request({
    name: 'fetchListingsSizeScale',
    path: products.sizeScale,
    query: { category, sizescale: LISTING_SCALE },
    headers: getLocalizationHeaders('US'),
    answer: sizeScaleMappingShape,
  });
  return first?.scales ?? [];
}

/** One scale of sizes, such as UK. Entries of different columns at one position are the same size. */
const sizeGuideColumnShape = record({
  description: text,
  abbreviation: maybe(text),
  maps: list(record({ position: number, description: text })),
});
export type SizeGuideColumn = ValueOf<typeof sizeGuideColumnShape>;

/** How the sizes of a product read in other scales. */
const sizeGuideShape = record({
  brand: orElse(record({ name: text }), { name: '' }),
  maps: list(sizeGuideColumnShape),
});
export type SizeGuide = ValueOf<typeof sizeGuideShape>;

/** Nothing for a product without a guide. */
export async function fetchProductSizeGuides(productId: number): Promise<SizeGuide | undefined> {
  const [guide] = await request({
    name: 'fetchProductSizeGuides',
    path: products.sizeGuides(productId),
    answer: list(sizeGuideShape),
  });
  return guide;
}
