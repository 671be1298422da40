import type { GENDER } from '@/catalog/model/enumerations';
import type { SizeScale } from '@/catalog/requests/products';
import { hasAlphabeticCharacters } from '@/localization/format/names';

import type { FacetValue, RowsFacet } from '../types';

/** Its sizes mix shoes and clothes; only clothes are offered. */
const STREETWEAR_CATEGORY = 139581;
/** The shop's own brand, whose sizes need no conversion. */
const OWN_BRAND_CATEGORY = 139618;

export type SizeItem = { row: FacetValue; label: string; isConverted: boolean };

/** Merges several size scales of one gender. Different labels of the same size are joined by a slash. */
function mergeScales([first, ...others]: readonly SizeScale[]): Map<number, string> {
  const codes = new Map(first!.sizes.map(({ position, code }) => [position, code]));
  for (const { position, code } of others.flatMap(({ sizes }) => sizes)) {
    const known = codes.get(position);
    if (known !== undefined) codes.set(position, `${known}/${code}`);
  }
  return codes;
}

const keepLabel = (row: FacetValue): SizeItem => ({ row, label: row.description ?? '', isConverted: false });

/** The sizes to offer for a top category, as shoppers of that gender know them. */
export function getSizeItems(
  { dynamic, subListData: rows }: RowsFacet,
  gender: GENDER,
  scales: readonly SizeScale[] | undefined,
): SizeItem[] {
  if (dynamic === STREETWEAR_CATEGORY) {
    return rows.filter(({ description }) => hasAlphabeticCharacters(description ?? '')).map(keepLabel);
  }
  const ofGender = (scales ?? []).filter(scale => scale.gender === gender);
  if (dynamic === OWN_BRAND_CATEGORY || ofGender.length === 0) return rows.map(keepLabel);

  const codes = mergeScales(ofGender);
  return rows.flatMap(row => {
    const label = codes.get(Number(row.value));
    return label === undefined ? [] : { row, label, isConverted: true };
  });
}
