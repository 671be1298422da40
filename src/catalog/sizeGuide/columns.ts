import { getCatalogRegion } from '@/localization/locale';

import type { SizeGuide, SizeGuideColumn } from '../requests/products';

/** Words that tell a column by its description in capitals: of the fixed left one and of the right one. */
const COLUMN_WORDS =
  getCatalogRegion() === 'CN'
    ? { left: ['EU', 'EUROPE'], right: ['US', 'US MAN', 'US MEN', 'UK/US', 'UK'] }
    : {
        left: ['US', 'US MAN', 'US MEN', 'STANDARD'],
        right: ['US WOMAN', 'US WOMEN', 'WOMAN', 'WOMEN', 'UK/US', 'UK'],
      };

const includesAny = (text: string, words: readonly string[]) => words.some(word => text.includes(word));

const findColumn = (columns: readonly SizeGuideColumn[] | undefined, words: readonly string[]) =>
  columns?.find(({ description }) => includesAny(description.toUpperCase(), words));

/** The scale that the shoppers of the region know best. */
export const getStaticCols = (guide?: SizeGuide): SizeGuideColumn | undefined =>
  findColumn(guide?.maps, COLUMN_WORDS.left) ?? guide?.maps[0];

/** The one beside it, until the shopper picks another. */
export function getDynamicCols(guide?: SizeGuide): SizeGuideColumn | undefined {
  const left = getStaticCols(guide);
  const others = guide?.maps.filter(column => column !== left);
  return findColumn(others, COLUMN_WORDS.right) ?? others?.[0];
}

export const getBrandName = (guide?: SizeGuide): string => guide?.brand.name ?? '';

export const getInitialPickerValue = (column?: SizeGuideColumn): string | undefined => column?.description;

/** Positions are counted from 1; a guide may also use 0. */
const getNumChartRows = (columns: readonly SizeGuideColumn[] = []): number =>
  Math.max(0, ...columns.flatMap(({ maps }) => maps.map(({ position }) => position)));

/** Only clothes come in these scales. */
const getInferredProductTypeFromSizeGuides = (guide?: SizeGuide): 'apparel' | 'footwear' =>
  guide?.maps.some(({ description }) => ['Standard Numeric', 'US/UK'].includes(description))
    ? 'apparel'
    : 'footwear';

const COMMON_SCALES = ['US', 'UK', 'EU', 'EUROPE'];
/** In China the left column is European: the letters that clothes are sold by must be among the others. */
const PICKABLE_SCALES = {
  apparel: [...COMMON_SCALES, 'Standard', 'Italy', 'France', 'China'],
  footwear: [...COMMON_SCALES, 'CHINA', 'HEEL-TOE'],
};

/** The scales that may stand on the right. */
export function getPickerItems(guide?: SizeGuide, left?: SizeGuideColumn) {
  const words = PICKABLE_SCALES[getInferredProductTypeFromSizeGuides(guide)];
  const descriptions = guide?.maps.map(({ description }) => description) ?? [];
  return descriptions
    .filter(description => description !== left?.description && includesAny(description, words))
    .map(description => ({ key: description, props: { label: description, value: description } }));
}

/** A column's title doesn't repeat the brand, which every column may name. */
export const getColumnHeaderText = ({ description }: SizeGuideColumn, brandName: string): string =>
  description.toUpperCase().replace(brandName.toUpperCase(), '');

/** The sizes at each position, an entry for each column; positions that neither has are left out. */
export function getChartRows(columns: readonly SizeGuideColumn[]) {
  const positions = Array.from({ length: getNumChartRows(columns) + 1 }, (_, position) => position);
  return positions
    .map(position => columns.map(({ maps }) => maps.find(entry => entry.position === position)))
    .filter(row => row.some(Boolean));
}
