import { GENDER } from '../model/enumerations';
import type { SizeScaleEntry } from '../products/slice';
import type { SizeGuide, SizeGuideColumn } from '../requests/products';

/** A size as shoppers read it, in the scale of the product and, where it can be told, in US sizes. */
export type SizeLabel = {
  /** The platform's code of the size when that is known. */
  rawSizeDescription: string;
  sizeDescriptionWithInitialAbbreviation: string;
  /** The US size found through the size guide. */
  desiredSizeDescription: string;
  sizeDescriptionWithDesiredAbbreviation: string;
  /** What screens show. */
  sizeDescriptionWithLabelToDisplay: string;
  isSizeDescriptionOverridden: boolean;
};

/** The size as it is written in US sizes, when the platform has counted the product's scale in them. */
export const findPlatformCode = (sizeScale: SizeScaleEntry | undefined, sizeId: string | undefined) =>
  sizeScale?.data?.[0]?.scales?.[0]?.sizes.find(({ position }) => String(position) === sizeId)?.code;

/** The guide is needed only for a size of another scale for which the platform has no code. */
export const needsSizeGuide = (scaleAbbreviation: string | undefined, platformCode: string | undefined) =>
  !platformCode && scaleAbbreviation !== 'US' && scaleAbbreviation !== '';

const isForWomen = ({ description }: SizeGuideColumn) => /wom[ae]n/i.test(description);
const isForMen = ({ description }: SizeGuideColumn) => /\bm[ae]ns?\b/i.test(description);

/** Readers of a guide take the first column that fits. */
export const putWomensColumnsFirst = (guide: SizeGuide): SizeGuide => ({
  ...guide,
  maps: [...guide.maps.filter(isForWomen), ...guide.maps.filter(column => !isForWomen(column))],
});

/** Without the columns in which a product's sizes would be misread: men's for women, either for an unknown gender. */
export const leaveOutOtherGenders = (guide: SizeGuide, gender: GENDER | undefined): SizeGuide => ({
  ...guide,
  maps: guide.maps.filter(column => {
    if (gender === undefined) return !isForWomen(column) && !isForMen(column);
    return gender !== GENDER.WOMEN || isForWomen(column) || !isForMen(column);
  }),
});

function convertToUSSize({ maps }: SizeGuide, scaleAbbreviation: string | undefined, size: string) {
  if (!scaleAbbreviation) return undefined;
  const usScale = maps.find(
    ({ abbreviation, description }) => abbreviation === 'US' || description.includes('US'),
  );
  const others = maps.filter(column => column !== usScale);
  const ownScale =
    others.find(({ abbreviation }) => abbreviation === scaleAbbreviation) ??
    others.find(({ description }) => description.includes(scaleAbbreviation));

  const position = ownScale?.maps.find(({ description }) => description === size)?.position;
  const converted = usScale?.maps.find(entry => entry.position === position)?.description;
  return converted === size ? undefined : converted;
}

type Parts = {
  sizeDescription: string;
  scaleAbbreviation?: string;
  platformCode?: string;
  sizeGuide?: SizeGuide;
  /** With the blank before it, or "". */
  genderSuffix: string;
};

export function makeSizeLabel(parts: Parts): SizeLabel {
  const { sizeDescription, scaleAbbreviation, platformCode, sizeGuide, genderSuffix } = parts;
  const raw = platformCode || sizeDescription;

  const withScale = () => {
    if (platformCode) return `${platformCode} US${genderSuffix}`;
    return scaleAbbreviation ? `${sizeDescription} ${scaleAbbreviation}${genderSuffix}` : raw;
  };
  const converted =
    sizeGuide && needsSizeGuide(scaleAbbreviation, platformCode)
      ? convertToUSSize(sizeGuide, scaleAbbreviation, raw)
      : undefined;
  const initial = withScale();
  return {
    rawSizeDescription: raw,
    sizeDescriptionWithInitialAbbreviation: initial,
    desiredSizeDescription: converted ?? '',
    sizeDescriptionWithDesiredAbbreviation: converted ? `${converted} US` : '',
    sizeDescriptionWithLabelToDisplay: converted ? `${converted} US${genderSuffix}` : initial,
    isSizeDescriptionOverridden: !!converted,
  };
}
