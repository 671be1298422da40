/**
 * The shop's name, cut from panels like the upper of a shoe: a seam parts the pieces wherever two strokes of
 * a letter would meet. Letters stand 79 high; the word is 719 wide.
 */
const LETTERS = [
  { x: 0, d: 'M0 0H21V79H0ZM107 0H128V79H107ZM27 0L64 49L101 0V30L64 79L27 30Z' },
  { x: 143, d: 'M0 0H21V79H0Z' },
  {
    x: 178,
    d: 'M0 0H76A25.5 25.5 0 0 1 76 51H21V79H0ZM21 18V33H74A7.5 7.5 0 0 0 74 18ZM46 57H75L102 79H72Z',
  },
  { x: 293, d: 'M0 0H90V18H21V61H90V79H0ZM27 30.5H84V48.5H27Z' },
  { x: 397, d: 'M0 0H21V61H82V79H0Z' },
  { x: 489, d: 'M0 0H21V79H0ZM27 39.5L75 0H107L59 39.5L107 79H75Z' },
  { x: 599, d: 'M0 79L46 0H74L120 79H94L84 61H46L56 44H74L60 19L26 79Z' },
];

export const WORD = { width: 719, height: 79 };
export const EMBLEM = { width: 128, height: 79 };

const letter = ({ x, d }: { x: number; d: string }, fill: string) =>
  `<path transform="translate(${x} 0)" d="${d}" fill="${fill}" fill-rule="evenodd"/>`;

export const wordMark = (fill: string) => LETTERS.map(entry => letter(entry, fill)).join('');

/** The first letter alone; its inner panel may take a colour of its own. */
export const emblem = (fill: string, inner = fill) =>
  `<path d="M0 0H21V79H0ZM107 0H128V79H107Z" fill="${fill}"/>` +
  `<path d="M27 0L64 49L101 0V30L64 79L27 30Z" fill="${inner}"/>`;
