import { constants } from '@/api/constants';
import { getLocalizationHeaders } from '@/localization/locale';

import type { ProductDetails } from '../model/types';
import { getFromPlatform } from './getFromPlatform';

/** How the platform's size positions are written in the scale of a gender. */
export type SizeScale = { gender?: number | string; sizes: { position: number; code: string }[] };

/** Only the first record is read. */
export type SizeScaleMapping = { scales?: SizeScale[] }[];

const { products } = constants.url_paths;

export const fetchProductDetails = (productId: number) =>
  getFromPlatform<ProductDetails>('fetchProductDetails', products.details(productId));

/** Shoes are sold in US sizes everywhere, so the mapping is always that of the US. */
const inUSSizes = () => ({ headers: getLocalizationHeaders('US') });

type ScaleOfProduct = { brand: number; gender?: number; sizescale: string };

export const fetchProductSizeScale = (params: ScaleOfProduct) =>
  getFromPlatform<SizeScaleMapping>('fetchProductSizeScale', products.sizeScale, { params, ...inUSSizes() });

/** The scale in which listings count their sizes. */
const LISTING_SCALE = 281;

export async function fetchListingsSizeScale(category: number): Promise<SizeScale[]> {
  const params = { category, sizescale: LISTING_SCALE };
  const [first] = await getFromPlatform<SizeScaleMapping>('fetchListingsSizeScale', products.sizeScale, {
    params,
    ...inUSSizes(),
  });
  return first?.scales ?? [];
}
