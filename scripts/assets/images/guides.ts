import { BLACK, BRIGHT_RED, WHITE, icon, line, place } from '../picture.ts';
import { word } from '../lettering.ts';
import { rect, shirt, trousers } from './props.ts';

const WIDTH = 375;
const HEIGHT = 280;

type Measure = { letter: string; from: [number, number]; to: [number, number] };

/** A red line with an end mark on both sides and its letter on a dot in the middle. */
const measure = ({ letter, from: [x1, y1], to: [x2, y2] }: Measure) => {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const [across, along] = [((y2 - y1) / length) * 5, ((x2 - x1) / length) * 5];
  const [x, y] = [(x1 + x2) / 2, (y1 + y2) / 2];
  const ends = [[x1, y1] as const, [x2, y2] as const].map(
    ([endX, endY]) => `M${endX - across} ${endY + along}L${endX + across} ${endY - along}`,
  );
  return (
    line(`M${x1} ${y1}L${x2} ${y2}${ends.join('')}`, BRIGHT_RED, 2) +
    `<circle cx="${x}" cy="${y}" r="11" fill="${BRIGHT_RED}"/>${word(letter, x, y + 5, 10, WHITE)}`
  );
};

const guide = (name: string, garment: string, measures: Measure[]) =>
  icon(name, WIDTH, HEIGHT, rect(0, 0, WIDTH, HEIGHT, '#f4f4f4'), garment, ...measures.map(measure));

const top = place(shirt(BLACK, '#3a3a3a'), 75, 28, 1.4);
const TOP_MEASURES: Measure[] = [
  { letter: 'A', from: [122, 180], to: [252, 180] },
  { letter: 'B', from: [206, 50], to: [206, 236] },
  { letter: 'C', from: [262, 30], to: [312, 116] },
];
const bottom = place(trousers(BLACK, '#3a3a3a'), 110, 22, 1.4);
const BOTTOM_MEASURES: Measure[] = [
  { letter: 'A', from: [130, 30], to: [244, 30] },
  { letter: 'B', from: [187, 104], to: [205, 258] },
  { letter: 'C', from: [262, 24], to: [282, 258] },
];

export const guideImages = [
  guide('topsGuide', top, TOP_MEASURES),
  guide('topsGuideCn', top, TOP_MEASURES),
  guide('bottomsGuide', bottom, BOTTOM_MEASURES),
  guide('bottomsGuideCn', bottom, BOTTOM_MEASURES),
];
