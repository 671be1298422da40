import { DimensionUtility } from './DimensionUtility';
import type { DimensionConfiguration } from './DimensionUtility';

interface Typeface {
  fontSize: number;
  fontWeight: 'normal' | 'bold';
  lineHeight?: number;
}

export type TypefaceName = 'h1' | 'h2' | 'h3' | 'p1' | 'p2' | 'p3' | 'input' | 'inputLabel' | 'tabBar';
export type TypefaceTable = Readonly<Record<TypefaceName, Typeface>>;

/** Text styles sized by the window at this moment. */
export function getTypefaces(configuration?: DimensionConfiguration | null): TypefaceTable {
  const { getResponsiveFontSize } = new DimensionUtility(configuration);

  const typeface = (percentage: number, spacing: number, fontWeight: Typeface['fontWeight'] = 'normal') => {
    const fontSize = getResponsiveFontSize(percentage);
    return { fontSize, fontWeight, lineHeight: Math.round(fontSize * spacing) };
  };
  return {
    h1: typeface(4.7, 1.1),
    h2: typeface(3.14, 1.35),
    h3: typeface(2.1, 1.35, 'bold'),
    p1: typeface(2.1, 1.35),
    p2: typeface(1.83, 1.35),
    p3: typeface(1.57, 1),
    input: { fontSize: getResponsiveFontSize(2.1), fontWeight: 'normal' },
    inputLabel: typeface(1.57, 1),
    tabBar: typeface(1.31, 1),
  };
}
