import type { CategoryNode } from '@/catalog/categories/tree';
import type { GENDER } from '@/catalog/model/enumerations';
import type { SizeScale } from '@/catalog/requests/products';

import type { FacetValue } from '../../filters/types';

type Readers = {
  getSizeScales: (categoryId: number) => SizeScale[] | undefined;
  getCategory: (categoryId: number) => CategoryNode | undefined;
  gender?: GENDER;
};

function findCode(
  scales: readonly SizeScale[],
  value: FacetValue['value'],
  gender?: GENDER,
): string | undefined {
  const scale = scales.find(candidate => gender !== undefined && Number(candidate.gender) === Number(gender));
  return scale?.sizes.find(({ position }) => position === Number(value))?.code;
}

/** "Sneakers: 8, 9; Jackets: M": the chosen sizes as the shopper knows them, by category. */
export function describeSizes(
  rows: readonly FacetValue[],
  { getSizeScales, getCategory, gender }: Readers,
): string {
  const categoryIds = [...new Set(rows.map(({ groupsOn = 0 }) => groupsOn))].sort((a, b) => a - b);
  const groups = categoryIds.map(categoryId => {
    const scales = getSizeScales(categoryId);
    const sizes = rows
      .filter(({ groupsOn = 0 }) => groupsOn === categoryId)
      .map(({ value, description }) => (scales && findCode(scales, value, gender)) || description);
    const name = scales && getCategory(categoryId)?.name;
    return [name, sizes.filter(Boolean).join(', ')].filter(Boolean).join(': ');
  });
  return groups.filter(Boolean).join('; ');
}
