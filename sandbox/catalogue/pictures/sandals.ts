import { Canvas, line, shape } from './canvas.ts';
import { darker, lighter } from './color.ts';
import type { ShoeColors } from './sneaker.ts';

const FIELD = 'M0 0H1000V600H0Z';

/** A pool slide: one broad strap over a moulded footbed. */
export const drawSlide = (colors: ShoeColors): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(505, 523, 440, 24, 0.4).shadow(505, 521, 372, 8, 0.55);
  const farStrap = shape('470,420! 476,350 530,306 610,290 690,304 760,350 792,420!');
  canvas.panel(farStrap, darker(colors.lining, 0.34));
  canvas.clipped(farStrap, () => canvas.glow(640, 420, 170, 110, '#000', 0.4));

  const bed = shape(`
    112,420! 128,398 190,400 270,420 370,440 480,440 600,428 720,420 810,416 874,408 902,418 906,448 888,494
    850,516 780,521! 500,518 200,521! 130,508 106,470
  `);
  canvas.panel(bed, colors.midsole);
  canvas.clipped(bed, () => {
    canvas.fill(
      'M90 396 C200 404 330 446 480 446 S 760 428 930 408 L930 428 C760 448 640 470 480 468 S 200 430 90 420Z',
      lighter(colors.midsole, 0.25),
      0.8,
    );
    for (let y = 470; y < 506; y += 11)
      canvas.stroke(
        `M90 ${y - 8} C300 ${y + 6} 700 ${y + 6} 930 ${y - 14}`,
        darker(colors.midsole, 0.4),
        2.5,
        0.35,
      );
    canvas.fill('M90 508 C300 512 700 514 930 500 V600H90Z', colors.outsole);
    canvas.fill(FIELD, canvas.shading([0, 400], [0, 522], '0:+.2 .4:-0 1:-.3'));
    canvas.fill(FIELD, canvas.shading([100, 0], [910, 0], '0:-.24 .07:-0 .93:-0 1:-.2'));
  });

  const strap = shape(`
    420,474! 414,416 440,354 500,306 580,284 666,288 738,316 796,362 832,412 844,466! 720,480 560,484
  `);
  canvas.panel(strap, colors.upper, { raised: true });
  canvas.clipped(strap, () => {
    canvas.panel(shape('470,500! 482,406 532,354 612,330 692,348 754,400 780,500!'), colors.overlay, {
      stitch: 7,
      raised: true,
    });
    canvas.panel(shape('552,424! 616,378! 690,424! 690,454! 616,410! 552,454!'), colors.accent, {
      raised: true,
    });
    canvas.fill(FIELD, canvas.shading([0, 230], [0, 480], '0:+.26 .35:+.02 .55:-0 1:-.24'));
    canvas.glow(610, 306, 130, 20, '#fff', 0.35);
  });
  const rim = line('420,474 414,416 440,354 500,306 580,284');
  canvas.stroke(rim, '#fff', 4, 0.25, 'transform="translate(6 2)"');
  return canvas;
};

/** A moulded clog with open cells. */
export const drawClog = (colors: ShoeColors): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(505, 523, 440, 24, 0.4).shadow(505, 521, 372, 8, 0.55);
  canvas.panel(
    shape('140,330 180,286 250,270 340,262 430,236 470,280 400,340 220,350'),
    darker(colors.upper, 0.5),
  );
  const body = shape(`
    116,470 100,420 112,366 132,320 160,296! 200,306 260,330 320,326 380,290 430,244 480,232! 540,252
    620,288 700,318 780,346 850,386 898,438 904,478 880,508 820,520! 500,516 180,521! 136,508
  `);
  canvas.panel(body, colors.upper);
  canvas.clipped(body, () => {
    const cells: [number, number, number, number, number][] = [
      [480, 312, 46, 20, 32],
      [566, 344, 52, 20, 26],
      [660, 380, 52, 19, 24],
      [752, 410, 44, 17, 24],
      [420, 376, 50, 20, 22],
      [520, 412, 54, 18, 16],
      [622, 440, 48, 16, 14],
      [300, 404, 60, 20, 12],
    ];
    for (const [x, y, rx, ry, turn] of cells) {
      const place = `transform="rotate(${turn} ${x} ${y})"`;
      canvas.add(
        `<ellipse cx="${x}" cy="${y + 3}" rx="${rx + 3}" ry="${ry + 4}" fill="#fff" fill-opacity=".38" ${place}/>`,
        `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${darker(colors.upper, 0.66)}" ${place}/>`,
        `<ellipse cx="${x + 4}" cy="${y + 6}" rx="${rx - 8}" ry="${ry - 7}" fill="${darker(colors.upper, 0.42)}" ${place}/>`,
      );
    }
    for (const [shift, ink, opacity] of [
      [0, '#000', 0.16],
      [6, '#fff', 0.4],
    ] as const) {
      canvas.stroke(
        `M90 ${440 + shift} C 260 ${440 + shift} 380 ${480 + shift} 560 ${484 + shift} S 800 ${476 + shift} 930 ${452 + shift}`,
        ink,
        5,
        opacity,
      );
      canvas.stroke(
        `M110 ${380 + shift} C 180 ${372 + shift} 260 ${380 + shift} 330 ${360 + shift} S 430 ${290 + shift} 470 ${250 + shift}`,
        ink,
        4,
        opacity * 0.8,
      );
    }
    canvas.fill(FIELD, canvas.shading([0, 230], [0, 520], '0:+.28 .35:+.02 .6:-0 1:-.3'));
    canvas.fill(FIELD, canvas.shading([100, 0], [910, 0], '0:-.26 .1:-.03 .9:-.02 1:-.24'));
    canvas.glow(640, 318, 150, 20, '#fff', 0.35, 24);
  });
  return canvas;
};
