import { Canvas, shape, type Outline } from './canvas.ts';
import { darker } from './color.ts';
import { cloth, mirrored, MIDDLE, ribs, sewn, symmetric, type Fold, type GarmentDesign } from './garment.ts';
import { drawPrint } from './prints.ts';

export type BottomKind = 'sweatpants' | 'cargo' | 'track' | 'shorts';

const LONG = '500,52! 606,52! 628,130 640,240 634,380 624,516! 560,520 534,516! 524,380 512,240 500,208!';
const CARGO = '500,52! 606,52! 628,130 640,240 636,400 628,546! 560,550 534,546! 524,400 512,240 500,208!';
const SHORT = '500,70! 618,70! 640,150 664,260 684,360! 600,372 522,368! 510,240 500,212!';

/** Folds of the right leg: the left one has them mirrored. */
const LONG_FOLDS: Fold[] = [
  [540, 200, 70, 11, 32, 1],
  [590, 320, 100, 12, 98, 0.8],
  [560, 290, 60, 11, 160, 0.9],
  [580, 430, 60, 11, 20, 0.9],
  [570, 480, 60, 10, 160, 1],
  [620, 160, 70, 10, 76, 0.7],
];
const SHORT_FOLDS: Fold[] = [
  [540, 210, 70, 11, 34, 1],
  [600, 290, 90, 12, 96, 0.8],
  [646, 210, 70, 10, 70, 0.7],
  [560, 330, 60, 10, 84, 0.8],
];

export const drawBottom = (design: GarmentDesign, kind: BottomKind): Canvas => {
  const { colors, print, back } = design;
  const canvas = new Canvas();
  const short = kind === 'shorts';
  for (const side of [1, -1] as const) drawLeg(canvas, design, kind, side);
  drawPrint(canvas, print, short ? 628 : 592, short ? 316 : 250, 0.22, colors.accent, colors.print);

  const [half, top] = short ? [118, 62] : [106, 44];
  ribs(
    canvas,
    symmetric([
      [MIDDLE, top + 2],
      [MIDDLE + half, top, 'corner'],
      [MIDDLE + half + 4, top + 40, 'corner'],
      [MIDDLE, top + 44],
    ]),
    colors.trim,
    9,
  );
  if (back) return canvas;
  for (const side of [-1, 1]) {
    const cord =
      `M${MIDDLE + side * 10} ${top + 24}C${MIDDLE + side * 22} ${top + 70} ` +
      `${MIDDLE + side * 8} ${top + 90} ${MIDDLE + side * 20} ${top + 124}`;
    canvas.cord(cord, colors.accent, 5.5);
  }
  return canvas;
};

/** `side` 1 is the leg on the right of the picture. */
const drawLeg = (canvas: Canvas, { colors, back }: GarmentDesign, kind: BottomKind, side: 1 | -1): void => {
  const at = (x: number): number => MIDDLE + side * (x - MIDDLE);
  const turned = (outline: Outline): string => shape(side > 0 ? outline : mirrored(outline));
  const short = kind === 'shorts';
  const folds = (short ? SHORT_FOLDS : LONG_FOLDS).map(([x, y, length, width, turn, depth]): Fold => [
    at(x),
    y,
    length,
    width,
    side > 0 ? turn : 180 - turn,
    depth,
  ]);
  cloth(canvas, turned(short ? SHORT : kind === 'cargo' ? CARGO : LONG), colors.main, folds, () => {
    if (kind === 'track')
      canvas.fill(
        `M${at(640)} 40L${at(606)} 40C${at(622)} 200 ${at(622)} 360 ${at(604)} 540H${at(680)}V40Z`,
        colors.accent,
      );
    if (short) canvas.fill(`M${at(700)} 200L${at(652)} 250L${at(664)} 400H${at(720)}Z`, colors.second);
  });

  if (short) sewn(canvas, `M${at(680)} 346Q${at(580)} 356 ${at(524)} 352`, colors.main);
  else if (kind === 'cargo') sewn(canvas, `M${at(622)} 532Q${at(580)} 542 ${at(536)} 538`, colors.main);
  else ribs(canvas, turned('626,514! 614,554! 548,556! 534,514! 580,518'), colors.trim);

  if (kind === 'cargo') {
    canvas
      .panel(turned('572,290! 644,286! 642,386! 574,388!'), colors.main, { stitch: 6, raised: true })
      .panel(turned('568,286! 648,282! 646,312! 570,316!'), colors.second, { stitch: 6, raised: true });
  }
  if (back) return;
  const [x, y] = short ? [594, 104] : [584, 88];
  canvas.stroke(
    `M${at(x)} ${y}Q${at(x + 13)} ${y + 44} ${at(x + 40)} ${y + 62}`,
    darker(colors.main, 0.6),
    4,
    0.8,
  );
  sewn(canvas, `M${at(x - 8)} ${y}Q${at(x + 5)} ${y + 50} ${at(x + 36)} ${y + 72}`, colors.main);
};
