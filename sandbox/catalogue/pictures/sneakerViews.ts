import { Canvas, pointsOf, shape, type Point } from './canvas.ts';
import { darker, luminance } from './color.ts';
import type { ShoeColors } from './sneaker.ts';

const FIELD = 'M-100 -400H1100V400H-100Z';

const FOOT = `
  106,0 118,-62 170,-90 280,-92 400,-88 520,-98 640,-116 750,-116 838,-86 884,-34 888,16 862,62 790,94
  690,108 560,104 430,86 300,88 180,88 120,60
`;

/** Both shoes from above, toes to the right. */
export const drawTop = (colors: ShoeColors): Canvas => {
  const canvas = new Canvas();
  for (const [y, side] of [
    [152, 1],
    [448, -1],
  ] as const)
    canvas.placed(`translate(0 ${y}) scale(1 ${side})`, () => drawFromAbove(canvas, colors));
  return canvas;
};

const drawFromAbove = (canvas: Canvas, colors: ShoeColors): void => {
  canvas.glow(505, 12, 440, 150, '#1a1c22', 0.34);
  const outline = (grow: number): Point[] =>
    pointsOf(FOOT).map(([x, y]) => [x + (x > 500 ? grow : -grow), y + Math.sign(y) * grow]);
  canvas.panel(shape(outline(8)), colors.midsole);
  const upper = shape(outline(0));
  canvas.panel(upper, colors.upper, { raised: true });
  canvas.clipped(upper, () => {
    canvas.panel(shape('790,-140! 768,-80 760,0 768,76 790,140! 940,140! 940,-140!'), colors.toe, {
      stitch: 7,
      raised: true,
    });
    const holes: string[] = [];
    for (let row = 0; row < 4; row += 1)
      for (let hole = -2; hole <= 2; hole += 1)
        holes.push(`<ellipse cx="${662 + row * 22}" cy="${hole * 20 - 4}" rx="3" ry="3.4"/>`);
    canvas.add(`<g fill="${darker(colors.upper, 0.62)}" fill-opacity=".7">${holes.join('')}</g>`);
    canvas.panel(shape('80,-120! 210,-120! 190,-60 184,0 190,60 210,120! 80,120!'), colors.accent, {
      stitch: 7,
      raised: true,
    });
    for (const side of [-1, 1])
      canvas.placed(`scale(1 ${side})`, () =>
        canvas.panel(
          shape('330,110! 330,60 360,44 470,36 600,32 640,46 630,68 540,82 500,120!'),
          colors.overlay,
          { stitch: 7, raised: true },
        ),
      );
  });
  const tongue = shape('300,-50 330,-58 420,-46 620,-32 634,0 620,32 420,46 330,58 300,50 290,0');
  canvas.panel(tongue, colors.tongue, { stitch: 8, raised: true });
  const opening = shape('140,0 152,-44 200,-62 270,-60 318,-48 330,0 318,48 270,60 200,62 152,44');
  canvas.panel(opening, colors.lining, { raised: true });
  const inside = shape('152,0 164,-34 204,-50 268,-48 304,-38 310,0 304,38 268,48 204,50 164,34');
  canvas.fill(inside, darker(colors.lining, 0.42));
  canvas.clipped(inside, () =>
    canvas.glow(230, 6, 80, 36, colors.lining, 0.5).glow(160, -20, 60, 60, '#000', 0.4),
  );
  for (let lace = 0; lace < 7; lace += 1) {
    const x = 372 + lace * 38;
    const half = 56 - lace * 1.6;
    const band = `M${x} ${-half}C${x + 10} ${-half / 2} ${x + 10} ${half / 2} ${x} ${half}`;
    canvas
      .stroke(band, '#000', 17, 0.2, 'transform="translate(3 4)"')
      .stroke(band, darker(colors.lace, luminance(colors.lace) < 0.25 ? 0.6 : 0.38), 17)
      .stroke(band, colors.lace, 14.5)
      .stroke(band, '#fff', 4, 0.35, 'transform="translate(-3 0)"');
  }
  canvas.clipped(upper, () => {
    canvas.fill(FIELD, canvas.shading([0, -118], [0, 110], '0:-.28 .16:-.04 .4:+.1 .75:-.04 1:-.32'));
    canvas.fill(FIELD, canvas.shading([100, 0], [890, 0], '0:-.24 .08:-0 .9:-0 1:-.24'));
    canvas.glow(720, -20, 80, 40, '#fff', 0.25);
  });
};

/** Both shoes from behind; `height` is that of the collar above the ground. */
export const drawBack = (colors: ShoeColors, height: number): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(500, 524, 330, 22, 0.42);
  for (const [x, side] of [
    [345, 1],
    [655, -1],
  ] as const)
    canvas.placed(`translate(${x} 0) scale(${side} 1)`, () => drawFromBehind(canvas, colors, 520 - height));
  return canvas;
};

const drawFromBehind = (canvas: Canvas, colors: ShoeColors, top: number): void => {
  const field = 'M-300 0H300V600H-300Z';
  canvas.panel(
    shape([
      [-62, top + 40, 'corner'],
      [-58, top - 50],
      [-30, top - 78],
      [20, top - 80],
      [56, top - 50],
      [64, top + 40, 'corner'],
    ]),
    colors.tongue,
    { stitch: 9 },
  );
  const upper = shape([
    [-112, 470, 'corner'],
    [-118, 420],
    [-104, 360],
    [-84, 300],
    [-82, (300 + top) / 2],
    [-88, top + 20],
    [-78, top, 'corner'],
    [-40, top - 14],
    [0, top - 18],
    [44, top - 14],
    [84, top, 'corner'],
    [92, top + 20],
    [86, (300 + top) / 2],
    [90, 300],
    [112, 360],
    [124, 420],
    [118, 470, 'corner'],
  ]);
  canvas.panel(upper, colors.upper, { raised: true });
  canvas.clipped(upper, () => {
    canvas.panel(shape('-140,500! -140,380 -90,344 0,330 96,344 140,380 140,500!'), colors.overlay, {
      stitch: 8,
      raised: true,
    });
    canvas.panel(
      shape([
        [-46, top - 40, 'corner'],
        [48, top - 40, 'corner'],
        [44, top + 60],
        [40, 352, 'corner'],
        [-38, 352, 'corner'],
        [-42, top + 60],
      ]),
      colors.accent,
      { stitch: 8, raised: true },
    );
    canvas.fill(field, canvas.shading([-120, 0], [124, 0], '0:-.34 .2:-.04 .42:+.16 .7:-.03 1:-.36'));
    canvas.fill(field, canvas.shading([0, 300], [0, 470], '0:-0 1:-.2'));
  });
  const collar = `M-80 ${top + 4}C-40 ${top - 14} 44 ${top - 14} 86 ${top + 4}`;
  canvas
    .stroke(collar, darker(colors.lining, 0.4), 15)
    .stroke(collar, colors.lining, 12.5)
    .stroke(collar, '#fff', 3, 0.4, 'transform="translate(0 -3)"');
  const sole = shape('-126,450! 0,444 132,450! 140,486 130,516 110,521! -104,521! -126,516 -134,486');
  canvas.panel(sole, colors.midsole, { raised: true });
  canvas.clipped(sole, () => {
    canvas.fill('M-200 507H200V600H-200Z', colors.outsole);
    canvas.fill(field, canvas.shading([-134, 0], [140, 0], '0:-.3 .2:-0 .8:-0 1:-.3'));
    canvas.fill(field, canvas.shading([0, 444], [0, 522], '0:+.3 .5:-0 1:-.24'));
  });
};
