/*
 * Defines the size scales and converts between them by way of a shared position number. Adult shoe
 * labels are worked out from the position by usMen, with offsets for women's and UK sizes and a
 * table for European ones. Children's and letter sizes are looked up in lists instead. The same
 * positions feed the US readings used for filtering and the size guide, so the constants and lists
 * here have to agree with one another.
 */
import type { ProductGender } from '../../types.ts';

/**
 * Sizes are numbered by position. A position means the same length of foot in the scales of all makers; letter sizes
 * and children's sizes have positions of their own.
 */
export interface SizeScale {
  id: string;
  description: string;
  abbreviation: string;
  /**
   * Decides how positions are read: usSizes, filterLabel and sizeGuideColumns all branch on it.
   */
  last: Last;
  positions: readonly number[];
  /**
   * filterLabel takes this function off its scale before calling it, so it must not rely on this.
   */
  label: (position: number) => string;
}

export type Last = 'adults' | 'kids' | 'letters' | 'one';

/**
 * Both ends are included: 22 to 33 gives twelve numbers.
 */
const range = (from: number, to: number): number[] =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

const LAST_OF_SHOES = 46;
const WOMEN_ABOVE_MEN = 1.5;

/**
 * Two positions make one full size: 25 is size 5, 26 is 5.5 and 43 is 14.
 */
const usMen = (position: number): number => position / 2 - 7.5;

/** European sizes from US men's 3.5 on, in half sizes. */
const EU = [
  35.5, 36, 36.5, 37.5, 38, 38.5, 39, 40, 40.5, 41, 42, 42.5, 43, 44, 44.5, 45, 45.5, 46, 47, 47.5, 48, 48.5,
];

/**
 * Position 25 is US men's 5, three half sizes above 3.5, and so reads 37.5. The table covers
 * positions 22 to 43; outside it the answer is 49.
 */
const eu = (position: number): string => String(EU[(usMen(position) - 3.5) * 2] ?? 49);

const KIDS = [
  '4C',
  '5C',
  '6C',
  '7C',
  '8C',
  '9C',
  '10C',
  '11C',
  '12C',
  '13C',
  '1Y',
  '2Y',
  '3Y',
  '4Y',
  '5Y',
  '6Y',
];
/**
 * Runs parallel to KIDS, row for row: 4C is 19 and 6Y is 38.5. A size added to one list needs its
 * partner in the other and in the UK column of the guide.
 */
const KIDS_EU = [19, 21, 22, 23.5, 25, 26, 27, 28, 29.5, 31, 32, 33.5, 35, 36, 37.5, 38.5];
const LETTERS = ['XS', 'S', 'M', 'L', 'XL', 'XXL'];
/** From S on. */
const BRAZILIAN = ['P', 'M', 'G', 'GG'];
/**
 * Letters start right after the last shoe position, so XS is 47 and XXL is 52 and neither can be
 * mistaken for a shoe size.
 */
const FIRST_LETTER = LAST_OF_SHOES + 1;

const letter = (position: number): string => LETTERS[position - FIRST_LETTER] ?? '';

/**
 * The satisfies clause checks every entry against SizeScale while keeping the exact keys, from
 * which ScaleKey is derived.
 */
export const SIZE_SCALES = {
  nikeMen: {
    id: '16319',
    description: 'Nike US Men',
    abbreviation: 'US',
    last: 'adults',
    positions: [...range(25, 41), 43],
    label: position => String(usMen(position)),
  },
  nikeWomen: {
    id: '16320',
    description: 'Nike US Women',
    abbreviation: 'US',
    last: 'adults',
    positions: range(22, 33),
    // Position 22 is men's 3.5 and reads 5 here.
    label: position => String(usMen(position) + WOMEN_ABOVE_MEN),
  },
  jordan: {
    id: '4308',
    description: 'JORDAN US',
    abbreviation: 'US',
    last: 'adults',
    positions: [...range(25, 41), 43],
    label: position => String(usMen(position)),
  },
  yeezy: {
    id: '4305',
    description: 'adidas Yeezy UK',
    abbreviation: 'UK',
    last: 'adults',
    positions: range(23, 41),
    // UK sizes on this scale run half a size below US men's, so position 23 reads 3.5. The guide
    // below uses the same half for scales abbreviated UK.
    label: position => String(usMen(position) - 0.5),
  },
  europe: {
    id: '204',
    description: 'Europe',
    abbreviation: 'EU',
    last: 'adults',
    positions: range(24, 40),
    label: position => eu(position),
  },
  kids: {
    id: '16325',
    description: 'US Kids',
    abbreviation: 'US',
    last: 'kids',
    positions: range(1, KIDS.length),
    label: position => KIDS[position - 1] ?? '',
  },
  clothing: {
    id: '114',
    description: 'Clothing Standard',
    abbreviation: '',
    last: 'letters',
    positions: range(FIRST_LETTER, FIRST_LETTER + LETTERS.length - 1),
    label: letter,
  },
  brazil: {
    id: '176',
    description: 'Brazil P-M-G',
    abbreviation: 'BR',
    last: 'letters',
    positions: range(FIRST_LETTER + 1, FIRST_LETTER + BRAZILIAN.length),
    // P shares position 48 with S, hence the extra 1 taken off.
    label: position => BRAZILIAN[position - FIRST_LETTER - 1] ?? '',
  },
  oneSize: {
    id: '206',
    description: 'One Size',
    abbreviation: '',
    last: 'one',
    positions: [18],
    label: () => 'One Size',
  },
} as const satisfies Record<string, SizeScale>;

export type ScaleKey = keyof typeof SIZE_SCALES;

export const scaleById = (id: string): SizeScale | undefined =>
  Object.values(SIZE_SCALES).find(scale => scale.id === id);

/** The size as the size filter labels it when an app has no scale to convert it with. */
export const filterLabel = ({ last, label }: SizeScale, position: number): string =>
  last === 'adults' ? eu(position) : label(position);

interface ScaleSizes {
  gender: ProductGender;
  sizes: { position: number; code: string }[];
}

/**
 * How the positions of shoes read in US sizes, one scale for each gender, the asked one first. Children's
 * sizes stand in every scale, since shoppers choose between men's and women's sizes only. Nothing for clothes.
 */
export const usSizes = (last: Last, asked: ProductGender | undefined): ScaleSizes[] => {
  if (last === 'letters' || last === 'one') return [];
  const kids = SIZE_SCALES.kids.positions.map(position => ({
    position,
    code: SIZE_SCALES.kids.label(position),
  }));
  // After the children's positions the numbers go on at 17, but sizes below 3.5 are dropped. Men's
  // sizes therefore start at position 22, and women's, which read 1.5 higher, at 19. Genders 2 and
  // 3 are given the men's reading.
  const scale = (gender: ProductGender): ScaleSizes => ({
    gender,
    sizes: [
      ...kids,
      ...range(kids.length + 1, LAST_OF_SHOES)
        .map(position => ({ position, size: usMen(position) + (gender === 0 ? WOMEN_ABOVE_MEN : 0) }))
        .filter(({ size }) => size >= 3.5)
        .map(({ position, size }) => ({ position, code: String(size) })),
    ],
  });
  const genders: ProductGender[] = [1, 0, 2, 3];
  // The sort is stable, so only the asked gender moves: 2 gives 2, 1, 0, 3, and no gender leaves
  // the order as written.
  return genders.sort((a, b) => Number(b === asked) - Number(a === asked)).map(scale);
};

export interface SizeGuideColumn {
  description: string;
  abbreviation: string;
  /**
   * Position here is a row of the chart counted from 1, not the foot position of a scale.
   */
  maps: { position: number; description: string }[];
}

const column = (
  description: string,
  abbreviation: string,
  sizes: readonly (string | number)[],
  firstRow = 1,
): SizeGuideColumn => ({
  description,
  abbreviation,
  maps: sizes.map((size, index) => ({ position: firstRow + index, description: String(size) })),
});

/** The chart of a scale beside the other ways to write its sizes; none for what comes in one size. */
export const sizeGuideColumns = (scale: SizeScale, brandName: string): SizeGuideColumn[] => {
  const { last, positions } = scale;
  if (last === 'one') return [];
  if (last === 'letters') {
    // Rows are matched by number across columns, so each list needs its six entries in the order
    // of LETTERS. The Brazilian column starts in row 2 to put P beside S, and it is left out for a
    // scale without an abbreviation.
    const letters = column('Standard', 'INT', LETTERS);
    return [
      letters,
      column('US/UK', 'US', [34, 36, 38, 40, 42, 44]),
      column('EU', 'EU', [44, 46, 48, 50, 52, 54]),
      column('Italy', 'IT', [44, 46, 48, 50, 52, 54]),
      column('France', 'FR', [38, 40, 42, 44, 46, 48]),
      column('China', 'CN', ['165/84A', '170/88A', '175/96A', '180/104A', '185/112A', '190/120A']),
      ...(scale.abbreviation ? [column(scale.description, scale.abbreviation, BRAZILIAN, 2)] : []),
    ];
  }
  if (last === 'kids') {
    return [
      column(`${brandName} US Kids`, 'US', KIDS),
      column(
        'UK Kids',
        'UK',
        [3.5, 4.5, 5.5, 6.5, 7.5, 8.5, 9.5, 10.5, 11.5, 12.5, 13.5, 1.5, 2.5, 3.5, 4.5, 5.5],
      ),
      column('EU', 'EU', KIDS_EU),
    ];
  }
  // All columns are reckoned from the men's size, also for a women's scale. Position 25 gives 5
  // for men, 6.5 for women, 4 in UK sizes (4.5 on a UK scale), 37.5 in Europe and 23 cm.
  const men = positions.map(usMen);
  return [
    column(`${brandName} US Men`, 'US', men),
    column(
      'US Women',
      'US',
      men.map(size => size + WOMEN_ABOVE_MEN),
    ),
    column(
      'UK',
      'UK',
      men.map(size => size - (scale.abbreviation === 'UK' ? 0.5 : 1)),
    ),
    column('EU', 'EU', positions.map(eu)),
    column(
      'CM',
      'CM',
      men.map(size => 18 + size),
    ),
  ];
};
