import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  useDoFetchCategoriesSizeScales,
  useGetCategoryNodeById,
  useGetSizeScaleById,
} from '@/catalog/categories/hooks';
import type { CategoryNode } from '@/catalog/categories/tree';
import type { GENDER } from '@/catalog/model/enumerations';
import type { SizeScale } from '@/catalog/requests/products';
import { MKText } from '@/components/atoms/MKText';
import { prependCurrencyCode } from '@/localization/format/prices';
import { filterTexts } from '@/localization/texts/filterTexts';
import { SharedStyles } from '@/styles/layout';

import type { FacetValue } from '../../filters/types';

type Props = { selectedFilters: readonly FacetValue[]; largeText?: boolean; genderSizeScale?: GENDER };

type Group = FacetValue['meta']['parentKeyVal'] & { rows: FacetValue[] };

function groupByParent(filters: readonly FacetValue[]): Group[] {
  const groups = new Map<string, Group>();
  for (const row of filters) {
    const { parentKeyVal } = row.meta;
    const group = groups.get(parentKeyVal.key) ?? { ...parentKeyVal, rows: [] };
    groups.set(parentKeyVal.key, { ...group, rows: [...group.rows, row] });
  }
  return [...groups.values()];
}

type GetCategory = ReturnType<typeof useGetCategoryNodeById>;

function describeRow({ value, description, meta }: FacetValue, getCategory: GetCategory) {
  const { key } = meta.parentKeyVal;
  if (key === 'price' && typeof meta.modifiedValue === 'string') {
    return prependCurrencyCode(meta.modifiedValue);
  }
  // "All" alone is meaningless, so the name of its category is shown.
  const isAll = key === 'categories' && description === filterTexts.all;
  return (isAll && getCategory(Number(value))?.name) || description;
}

/** Fetches the size scales that the labels of the selected sizes need. */
function useSizeScales(filters: readonly FacetValue[]) {
  const getSizeScales = useGetSizeScaleById();
  const fetchSizeScales = useDoFetchCategoriesSizeScales();
  const sizes = filters.filter(({ meta, groupsOn }) => meta.parentKeyVal.key === 'sizes' && groupsOn);
  const missing = [...new Set(sizes.map(({ groupsOn }) => groupsOn!))].filter(id => !getSizeScales(id));

  const fetchMissing = useEffectEvent(() => missing.length > 0 && fetchSizeScales(missing));
  const missingKey = missing.join();
  useEffect(() => void fetchMissing(), [missingKey]);
  return getSizeScales;
}

/** What a list is filtered by, in words. */
export function FiltersDescription({ selectedFilters, largeText = false, genderSizeScale: gender }: Props) {
  const getSizeScales = useSizeScales(selectedFilters);
  const getCategory = useGetCategoryNodeById();
  const groups = groupByParent(selectedFilters);
  const size = largeText ? 2 : 4;
  if (groups.length === 0) return largeText && <MKText size={2} text={filterTexts.noFiltersSelected} />;

  const genderLabel = filterTexts.genders.find(({ genderKey }) => genderKey === gender)?.label;
  const describeHeading = ({ key, value }: Group) => {
    const title = key === 'categories' ? filterTexts.model : value;
    return key === 'sizes' && genderLabel ? `${title} (${genderLabel}): ` : `${title}: `;
  };
  const describeValues = ({ key, rows }: Group) =>
    key === 'sizes'
      ? describeSizes(rows, { getSizeScales, getCategory, gender })
      : rows.map(row => describeRow(row, getCategory)).join(', ');

  return groups.map((group, index) => (
    <View key={group.key} style={[SharedStyles.flexRowWrap, index < groups.length - 1 && styles.spaced]}>
      <MKText bold color="red" size={size} text={describeHeading(group)} textTransform="uppercase" />
      <MKText flexShrink={1} size={size} text={describeValues(group)} />
    </View>
  ));
}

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
  const scale = scales.find(candidate => gender !== undefined && candidate.gender === gender);
  return scale?.sizes.find(({ position }) => position === Number(value))?.code;
}

/** "Sneakers: 8, 9; Jackets: M": the chosen sizes as the shopper knows them, by category. */
function describeSizes(rows: readonly FacetValue[], { getSizeScales, getCategory, gender }: Readers): string {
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

const styles = StyleSheet.create({ spaced: { marginBottom: 3 } });
