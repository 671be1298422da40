import { pointsOf, shape, type Canvas, type Outline, type Point } from './canvas.ts';
import { darker, lighter, luminance } from './color.ts';
import type { Print } from './prints.ts';

/** The cloths and trims of a garment. */
export interface GarmentColors {
  main: string;
  second: string;
  accent: string;
  trim: string;
  /** The second colour of prints. */
  print: string;
}

export interface GarmentDesign {
  colors: GarmentColors;
  print: Print;
  /** Seen from behind. */
  back?: boolean;
}

/** The middle line of every garment. */
export const MIDDLE = 500;

export const mirrored = (outline: Outline): Point[] =>
  pointsOf(outline).map(([x, y, corner]) => (corner ? [2 * MIDDLE - x, y, corner] : [2 * MIDDLE - x, y]));

/** The outline of a symmetric piece from the points of its right half, top to bottom. */
export const symmetric = (right: Outline): string => {
  const left = mirrored(right)
    .reverse()
    .filter(([x]) => x !== MIDDLE);
  return shape([...pointsOf(right), ...left]);
};

/** A soft crease: a dark hollow beside a light ridge. */
export type Fold = readonly [
  x: number,
  y: number,
  length: number,
  width: number,
  turn: number,
  depth?: number,
];

/** One piece of cloth with its folds and its roundness. */
export const cloth = (
  canvas: Canvas,
  path: string,
  color: string,
  folds: readonly Fold[],
  draw?: () => void,
): void => {
  const dark = luminance(color) < 0.25;
  const ink = darker(color, dark ? 0.75 : 0.5);
  const shine = lighter(color, dark ? 0.3 : 0.65);
  canvas.fill(path, color);
  canvas.clipped(path, () => {
    draw?.();
    for (const [x, y, length, width, turn, depth = 1] of folds) {
      const radians = (turn * Math.PI) / 180;
      const [dx, dy] = [-Math.sin(radians) * width * 0.9, Math.cos(radians) * width * 0.9];
      canvas.glow(x, y, length, width, ink, (dark ? 0.55 : 0.3) * depth, turn);
      canvas.glow(x + dx, y + dy, length * 0.9, width * 0.8, shine, (dark ? 0.3 : 0.42) * depth, turn);
    }
    canvas.stroke(path, '#000', 22, dark ? 0.16 : 0.05).stroke(path, '#000', 9, dark ? 0.2 : 0.07);
  });
  canvas.stroke(path, darker(color, 0.55), 1.4, dark ? 0.8 : 0.45);
};

/** Ends a line where its path ends. */
export const BUTT = 'style="stroke-linecap:butt"';

/** A line of sewing parallel to an edge. */
export const sewn = (canvas: Canvas, path: string, color: string): void => {
  const ink = luminance(color) < 0.25 ? lighter(color, 0.32) : darker(color, 0.3);
  canvas.stroke(path, ink, 2, 0.75, `stroke-dasharray="6 4" ${BUTT}`);
};

/** Ribbed knitting along cuffs, hems and collars. */
export const ribs = (canvas: Canvas, path: string, color: string, spacing = 7, turn = 0): void => {
  canvas.fill(path, color);
  const fill = canvas.define(
    id =>
      `<pattern id="${id}" width="${spacing}" height="20" patternUnits="userSpaceOnUse" patternTransform="rotate(${turn})">` +
      `<rect width="${spacing * 0.45}" height="20" fill="#000" fill-opacity="${luminance(color) < 0.25 ? 0.4 : 0.13}"/></pattern>`,
  );
  canvas.fill(path, fill).stroke(path, darker(color, 0.55), 1.4, 0.45);
};

export const SWEAT_FOLDS: Fold[] = [
  [600, 440, 130, 15, 102, 0.9],
  [402, 420, 140, 14, 76, 0.9],
  [628, 250, 100, 13, 122, 1.1],
  [372, 250, 100, 13, 58, 1.1],
  [500, 486, 130, 12, 3, 0.8],
  [548, 340, 110, 13, 118, 0.5],
];

const SLEEVE = '604,96! 664,112 712,166 744,260 766,370 776,484! 712,492! 700,400 676,310 640,240!';
const CUFF = '777,480! 776,520 772,534! 718,540! 712,520 710,488!';

/** Sleeves that hang beside the body, ribbed at the wrists. */
export const drawLongSleeves = (canvas: Canvas, color: string, cuff: string, quilted = false): void => {
  for (const side of [1, -1]) {
    const turned = (outline: string): string => shape(side > 0 ? outline : mirrored(outline));
    const at = (x: number): number => MIDDLE + side * (x - MIDDLE);
    const turn = (angle: number): number => (side > 0 ? angle : 180 - angle);
    const folds: Fold[] = [
      [at(700), 230, 100, 14, turn(66), 1],
      [at(736), 340, 70, 12, turn(36), 1.1],
      [at(728), 400, 60, 11, turn(150), 1],
      [at(748), 450, 50, 10, turn(20), 1],
    ];
    cloth(canvas, turned(SLEEVE), color, quilted ? [] : folds, () => {
      if (!quilted) return;
      for (let y = 176; y < 510; y += 54) {
        const seam = `M${at(620)} ${y + 20}Q${at(710)} ${y + 22} ${at(800)} ${y - 16}`;
        canvas
          .stroke(seam, '#fff', 18, 0.2, 'transform="translate(0 -28)"')
          .stroke(seam, '#000', 14, 0.16)
          .stroke(seam, darker(color, 0.6), 3, 0.8);
      }
    });
    ribs(canvas, turned(CUFF), cuff, 7, side * -4);
  }
};
