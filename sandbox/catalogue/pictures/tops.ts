/*
 * Draws a tee, a sweatshirt and a hoodie from the front or back, each on a new canvas that goes
 * back to the caller. The pieces are laid down from the furthest to the nearest, so the order of
 * the calls decides what covers what: sleeves before the body, collar or hood after it. Bodies are
 * written as one half that symmetric completes, while sleeves, seams and cords are mirrored by
 * hand or by a loop.
 */
import { Canvas, shape } from './canvas.ts';
import { darker, lighter } from './color.ts';
import {
  BUTT,
  cloth,
  drawLongSleeves,
  MIDDLE,
  mirrored,
  ribs,
  sewn,
  SWEAT_FOLDS,
  symmetric,
  type Fold,
  type GarmentDesign,
} from './garment.ts';
import { drawPrint } from './prints.ts';

/**
 * The first two numbers are a position and the fifth an angle. Folds that belong together are
 * mirror images: 640 and 360 lie equally far from 500, and 128 and 52 add up to 180.
 */
const TEE_FOLDS: Fold[] = [
  [600, 470, 150, 13, 100, 0.8],
  [402, 430, 170, 12, 78, 0.8],
  [640, 262, 90, 10, 128, 1],
  [360, 262, 90, 10, 52, 1],
  [500, 520, 120, 10, 4, 0.6],
  [540, 330, 130, 12, 112, 0.4],
  [452, 300, 120, 12, 70, 0.4],
];

const TEE_SLEEVE = '610,76! 676,100 736,160 792,248! 758,276 706,300! 676,250 640,210!';
/**
 * Carries on from the neck that drawTee puts before it. Together they start and end at x 500,
 * where the two halves meet.
 */
const TEE_BODY = '612,74 652,94! 646,160 652,230 660,380 662,546! 580,554 500,556';

export const drawTee = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  if (!back)
    cloth(canvas, shape('432,62 500,50 568,62 560,92 500,106 440,92'), darker(colors.main, 0.24), []);
  for (const side of [1, -1]) {
    // Mirrors a position, and turn does the same for an angle. With a middle of 500, at(700) is
    // 700 on one side and 300 on the other, and turn(60) is 60 and then 120.
    const at = (x: number): number => MIDDLE + side * (x - MIDDLE);
    const turn = (angle: number): number => (side > 0 ? angle : 180 - angle);
    cloth(canvas, shape(side > 0 ? TEE_SLEEVE : mirrored(TEE_SLEEVE)), colors.second, [
      [at(700), 190, 90, 10, turn(60), 0.9],
      [at(736), 236, 60, 9, turn(70), 0.7],
    ]);
    sewn(canvas, `M${at(786)} 237L${at(700)} 289`, colors.second);
  }
  const neck = back ? '500,60 560,56!' : '500,112 540,100 566,62!';
  cloth(canvas, symmetric(`${neck} ${TEE_BODY}`), colors.main, TEE_FOLDS, () =>
    drawPrint(canvas, print, 500, back ? 250 : 262, back ? 1.15 : 1, colors.accent, colors.print),
  );
  sewn(canvas, 'M340 534Q500 544 660 534', colors.main);
  const collar = back ? 'M438 58Q500 72 562 58' : 'M436 64C446 122 554 122 564 64';
  // The same line twice, the wider one first: 17 under 14.5 leaves a dark edge of 1.25 on either
  // side. A trim in the colour of the body is made a little lighter, or the collar would not stand
  // out.
  canvas
    .stroke(collar, darker(colors.trim, 0.3), 17, 1, BUTT)
    .stroke(collar, colors.main === colors.trim ? lighter(colors.trim, 0.06) : colors.trim, 14.5, 1, BUTT);
  sewn(canvas, back ? 'M438 74Q500 86 562 74' : 'M424 70C438 138 562 138 576 70', colors.main);
  return canvas;
};

const SWEATSHIRT_BODY = '606,88 650,108! 644,170 654,250 664,380 662,506! 580,514 500,516';
/**
 * Starts at y 512 in the middle, where the bodies of sweatshirt and hoodie end at 516, so that the
 * ribs overlap the hem without a gap.
 */
const WAIST = '500,512 580,510 661,502! 654,548! 580,556 500,558';

export const drawSweatshirt = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  if (!back)
    cloth(canvas, shape('436,76 500,62 564,76 556,104 500,116 444,104'), darker(colors.main, 0.3), []);
  drawLongSleeves(canvas, colors.second, colors.trim);
  const neck = back ? '500,72 556,68!' : '500,122 540,110 562,74!';
  cloth(canvas, symmetric(`${neck} ${SWEATSHIRT_BODY}`), colors.main, SWEAT_FOLDS, () =>
    drawPrint(canvas, print, 500, 268, 0.95, colors.accent, colors.print),
  );
  ribs(canvas, symmetric(WAIST), colors.trim);
  const collar = back ? 'M436 70Q500 84 564 70' : 'M436 76C446 134 554 134 564 76';
  // A dark edge of 1.5 on either side, the collar itself, then faint dashes across it that look
  // like ribs.
  canvas
    .stroke(collar, darker(colors.trim, 0.4), 23, 1, BUTT)
    .stroke(collar, colors.trim, 20, 1, BUTT)
    .stroke(collar, '#000', 20, 0.14, `stroke-dasharray="3 4" ${BUTT}`);
  return canvas;
};

export const drawHoodie = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  drawLongSleeves(canvas, colors.second, colors.trim);
  const body = symmetric('500,130 560,110 606,96 650,112! 644,170 654,250 664,380 662,506! 580,514 500,516');
  // The front print is small because the pouch begins at y 356, below it. The back has no pouch
  // and takes a larger one, further down to clear the hood.
  cloth(canvas, body, colors.main, SWEAT_FOLDS, () =>
    drawPrint(canvas, print, 500, back ? 300 : 256, back ? 1.1 : 0.6, colors.accent, colors.print),
  );
  ribs(canvas, symmetric(WAIST), colors.trim);
  if (back) {
    cloth(canvas, symmetric('500,40 560,48 604,92 600,150 560,196 500,208'), colors.main, [
      [560, 130, 60, 12, 108, 1],
      [440, 130, 60, 12, 72, 1],
      [500, 186, 70, 10, 0, 1],
    ]);
    sewn(canvas, 'M500 42V206', colors.main);
    return canvas;
  }
  const pouch = symmetric('500,356 584,356! 626,430 628,506! 500,510');
  // A shadow: the pouch's own outline moved up by 4, drawn first so that only its upper rim shows.
  canvas.fill(pouch, '#000', 0.13, 'translate(0 -4)');
  cloth(canvas, pouch, colors.main, [
    [560, 470, 60, 11, 100, 0.8],
    [440, 460, 60, 11, 80, 0.8],
  ]);
  sewn(canvas, 'M420 366H580M580 366L618 436V500M420 366L382 436V500', colors.main);
  // Comes last, since the hood and its cords hang over the neck and the print.
  drawHood(canvas, colors);
  return canvas;
};

const drawHood = (canvas: Canvas, colors: GarmentDesign['colors']): void => {
  cloth(canvas, symmetric('500,30 556,36 604,78 612,124 584,160 540,176 500,190'), colors.main, [
    [588, 110, 50, 10, 100, 1],
    [412, 110, 50, 10, 80, 1],
  ]);
  cloth(canvas, symmetric('500,52 540,60 564,94 556,136 528,164 500,184'), darker(colors.second, 0.3), [
    [500, 90, 50, 26, 0, 1.2],
  ]);
  sewn(canvas, 'M500 44C560 48 584 92 574 130C564 158 530 172 504 192', colors.main);
  sewn(canvas, 'M500 44C440 48 416 92 426 130C436 158 470 172 496 192', colors.main);
  for (const side of [-1, 1]) {
    const x = MIDDLE + side * 36;
    const cord = `M${x - side * 6} 160C${x + side * 2} 210 ${x - side * 8} 240 ${x} 292`;
    canvas.cord(cord, colors.accent, 6);
    // The tip is 9 wide, hence 4.5 to the left of the cord, and starts at 286 to cover the cord's
    // end at 292.
    canvas.add(
      `<rect x="${x - 4.5}" y="286" width="9" height="20" rx="3" fill="${darker(colors.accent, 0.4)}"/>`,
    );
  }
};
