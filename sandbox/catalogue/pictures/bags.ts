import { Canvas, shape } from './canvas.ts';
import { darker, lighter } from './color.ts';
import { cloth, sewn, symmetric, type GarmentDesign } from './garment.ts';
import { drawPrint } from './prints.ts';

const zip = (canvas: Canvas, path: string, color: string): void => {
  canvas
    .stroke(path, darker(color, 0.6), 13, 0.95)
    .stroke(path, lighter(color, 0.35), 5, 1, 'stroke-dasharray="4 3" style="stroke-linecap:butt"');
};

export const drawBackpack = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(500, 560, 220, 18, 0.4);
  canvas.strap('M452 70C456 20 544 20 548 70', colors.trim, 15);
  const body = symmetric('500,54 590,62 652,120 668,240 676,420 664,530 600,560 500,562');
  cloth(canvas, body, colors.main, [
    [600, 200, 110, 14, 100, 0.6],
    [400, 200, 110, 14, 80, 0.6],
    [500, 280, 140, 12, 2, 0.6],
  ]);
  if (back) {
    for (const side of [-1, 1]) {
      const strap = `M${500 + side * 40} 96C${500 + side * 130} 150 ${500 + side * 140} 360 ${500 + side * 110} 520`;
      canvas
        .stroke(strap, '#000', 58, 0.18, 'transform="translate(0 5)"')
        .strap(strap, colors.second, 50)
        .stroke(strap, darker(colors.second, 0.28), 24, 0.5);
    }
    return canvas;
  }
  zip(canvas, 'M344 330C344 150 380 100 500 100S656 150 656 330', colors.trim);
  const pocket = symmetric('500,320 600,322 628,360 634,470 618,528 500,534');
  canvas.fill(pocket, '#000', 0.2, 'translate(0 -5)');
  cloth(canvas, pocket, colors.second, [
    [590, 440, 70, 11, 100, 0.7],
    [420, 440, 70, 11, 80, 0.7],
  ]);
  zip(canvas, 'M384 358C440 348 560 348 616 358', colors.trim);
  sewn(canvas, 'M382 500Q500 512 618 500', colors.second);
  drawPrint(canvas, print, 500, 430, 0.5, colors.accent, colors.print);
  for (const x of [392, 596])
    canvas.add(
      `<rect x="${x}" y="354" width="12" height="40" rx="5" fill="${colors.accent}" stroke="${darker(colors.accent, 0.5)}"/>`,
    );
  return canvas;
};

export const drawWaistBag = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  const strap = 'M262 330C150 260 210 90 500 92S850 260 738 330';
  canvas
    .strap(strap, colors.trim, 31)
    .stroke(strap, '#000', 2, 0.3, 'transform="translate(0 9)"')
    .stroke(strap, '#fff', 2, 0.25, 'transform="translate(0 -9)"');
  canvas.panel(shape('456,74! 544,74! 548,112! 452,112!'), darker(colors.accent, 0.1), { raised: true });
  canvas.shadow(500, 516, 280, 16, 0.36);
  const body = symmetric('500,268 640,272 744,300 766,360 740,440 660,496 500,512');
  cloth(canvas, body, colors.main, [
    [640, 400, 100, 13, 112, 0.7],
    [360, 400, 100, 13, 68, 0.7],
    [500, 330, 160, 12, 2, 0.5],
  ]);
  zip(canvas, 'M262 322C360 300 640 300 738 322', colors.trim);
  if (back) return canvas;
  const pocket = symmetric('500,356 640,358 690,380 668,446 600,478 500,484');
  cloth(canvas, pocket, colors.second, [[600, 430, 70, 10, 108, 0.7]]);
  zip(canvas, 'M318 376C400 364 600 364 682 376', colors.trim);
  drawPrint(canvas, print, 500, 430, 0.34, colors.accent, colors.print);
  return canvas;
};

export const drawTote = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(500, 562, 210, 14, 0.36);
  for (const [shift, tone] of [
    [-14, 0.3],
    [0, 0],
  ] as const) {
    const handle = `M420 ${200 + shift}C410 ${20 + shift} 590 ${20 + shift} 580 ${200 + shift}`;
    canvas.strap(handle, darker(colors.trim, tone), 19);
  }
  const body = symmetric('500,186 664,182! 676,380 682,556! 500,564');
  cloth(
    canvas,
    body,
    colors.main,
    [
      [600, 300, 130, 13, 98, 0.6],
      [410, 330, 130, 13, 84, 0.6],
      [500, 520, 130, 11, 3, 0.6],
    ],
    () => drawPrint(canvas, print, 500, 372, back ? 0.4 : 1.2, colors.accent, colors.print),
  );
  sewn(canvas, 'M336 208Q500 214 664 206', colors.main);
  for (const x of [408, 568]) sewn(canvas, `M${x} 200h24v34h-24Z`, colors.trim);
  return canvas;
};
