import { Canvas, shape } from './canvas.ts';
import { darker, luminance } from './color.ts';
import { cloth, mirrored, type GarmentColors, type GarmentDesign } from './garment.ts';
import { drawPrint } from './prints.ts';

/** A pair of crew socks, one behind the other. */
export const drawSocks = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.placed('translate(96 -14)', () => drawSock(canvas, colors));
  canvas.placed('translate(-74 14)', () => {
    drawSock(canvas, colors);
    if (!back) drawPrint(canvas, print, 455, 220, 0.36, colors.accent, colors.print);
  });
  return canvas;
};

const drawSock = (canvas: Canvas, colors: GarmentColors): void => {
  const outline = `
    392,50! 520,50! 522,160 520,300 548,360 620,408 700,440 744,480 730,524 670,540 580,530 480,506 412,470
    380,410 386,300 392,170
  `;
  const path = shape(outline);
  canvas.fill(path, '#1a1c22', 0.13, 'translate(7 9)');
  cloth(
    canvas,
    path,
    colors.main,
    [
      [470, 400, 80, 12, 40, 0.9],
      [500, 340, 60, 11, 24, 0.8],
      [560, 470, 90, 11, 20, 0.6],
    ],
    () => {
      canvas.fill(shape('660,400 760,420 790,540 680,560 650,490'), colors.second);
      canvas.fill(shape('360,380 430,410 476,470 470,530 360,520'), colors.second);
      for (const y of [112, 134]) canvas.fill(`M360 ${y}H560v12H360Z`, colors.accent);
      const ink = luminance(colors.main) < 0.25 ? 0.36 : 0.1;
      for (let x = 394; x < 524; x += 9) canvas.stroke(`M${x} 48V${x > 400 ? 300 : 200}`, '#000', 3.4, ink);
      canvas.fill('M360 40H560V92H360Z', '#000', 0.05);
    },
  );
};

/** A steel bottle with a loop. */
export const drawBottle = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(500, 566, 130, 13, 0.45);
  canvas.strap('M470 60C470 18 530 18 530 60', colors.accent, 13);
  const parts: [string, string][] = [
    [shape('452,52! 548,52! 552,104! 448,104!'), colors.second],
    [
      shape('446,104! 554,104! 596,152 604,220 604,540! 590,564! 410,564! 396,540! 396,220 404,152'),
      colors.main,
    ],
  ];
  for (const [path, color] of parts) {
    canvas.panel(path, color);
    canvas.clipped(path, () => {
      if (color === colors.main && !back)
        drawPrint(canvas, print, 500, 340, 0.72, colors.accent, colors.print);
      canvas.fill(
        'M380 40H620V580H380Z',
        canvas.shading([396, 0], [604, 0], '0:-.42 .14:-.06 .24:+.5 .34:+.08 .7:-.04 .92:-.3 1:-.42'),
      );
    });
  }
  return canvas;
};

/** Sunglasses from the front. */
export const drawGlasses = ({ colors }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(500, 428, 330, 18, 0.3);
  const frame = darker(colors.main, 0.1);
  for (const side of [-1, 1]) {
    const at = (x: number): number => 500 + side * x;
    const turned = (outline: string): string => shape(side > 0 ? outline : mirrored(outline));
    canvas.strap(`M${at(318)} 236C${at(352)} 200 ${at(330)} 150 ${at(250)} 150`, frame, 13);
    const rim = turned('536,250 610,214 740,212 822,232 830,290 790,380 700,410 600,390 548,320');
    canvas.panel(rim, frame, { raised: true });
    const lens = turned('562,258 620,236 736,234 800,250 804,290 770,362 698,386 612,368 572,314');
    canvas.fill(lens, colors.accent);
    canvas.clipped(lens, () => {
      canvas.fill('M0 200H1000V420H0Z', canvas.shading([0, 230], [0, 390], '0:-.72 .7:-.3 1:+.12'));
      canvas.fill('M-100 400L-10 200H30L-60 400Z', '#fff', 0.2, `translate(${at(680)} 0)`);
    });
  }
  canvas
    .strap('M460 262C480 238 520 238 540 262', frame, 17)
    .stroke('M466 256C482 238 518 238 534 256', '#fff', 3, 0.4);
  return canvas;
};
