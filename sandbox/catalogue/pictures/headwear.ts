import { Canvas, shape } from './canvas.ts';
import { darker, luminance } from './color.ts';
import { cloth, sewn, symmetric, type GarmentDesign } from './garment.ts';
import { drawPrint } from './prints.ts';

export const drawCap = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(520, 486, 330, 22, 0.36);
  const dome = shape(`
    236,430! 236,340 262,244 330,162 430,124 530,130 622,176 682,262 704,350 706,414! 600,440 420,452
  `);
  cloth(
    canvas,
    dome,
    colors.main,
    [
      [330, 260, 110, 16, 112, 0.5],
      [640, 280, 90, 14, 64, 0.5],
    ],
    () => {
      canvas.fill('M200 100H330C300 210 290 330 300 470H200Z', colors.second);
      canvas.glow(470, 180, 160, 44, '#fff', 0.3);
    },
  );
  for (const seam of [
    'M474 126C430 200 410 330 424 450',
    'M474 126C380 160 312 300 300 444',
    'M474 126C570 170 620 300 616 436',
  ])
    canvas.stroke(seam, darker(colors.main, 0.5), 2.5, 0.6);
  for (const seam of ['M466 136C420 210 402 330 414 448', 'M484 136C442 210 422 330 436 448'])
    sewn(canvas, seam, colors.main);
  for (const [x, y] of [
    [384, 232],
    [560, 236],
    [300, 300],
  ] as const)
    canvas.add(
      `<circle cx="${x}" cy="${y}" r="6.5" fill="${darker(colors.main, 0.6)}" stroke="${colors.accent}" stroke-width="3"/>`,
    );
  canvas.add(
    `<ellipse cx="474" cy="126" rx="18" ry="9" fill="${colors.accent}" stroke="${darker(colors.accent, 0.4)}"/>`,
  );
  if (back) {
    const opening = shape('380,446! 394,376 450,344 510,350 556,384 566,440!');
    canvas.panel(opening, darker(colors.main, 0.65));
    canvas.panel(shape('372,420! 570,410! 572,436! 374,448!'), colors.second, { stitch: 5, raised: true });
    return canvas;
  }
  drawPrint(canvas, print, 520, 310, 0.62, colors.accent, colors.print);
  const brim = shape(`
    424,452! 520,440 620,422 706,404! 790,420 852,452 874,482 820,492 700,486 560,486 470,478
  `);
  canvas.panel(brim, colors.second, { raised: true });
  canvas.clipped(brim, () => {
    for (let row = 0; row < 5; row += 1)
      canvas.stroke(
        `M430 ${462 + row * 7}C560 ${450 + row * 8} 720 ${420 + row * 13} 880 ${470 + row * 6}`,
        luminance(colors.second) < 0.25 ? '#fff' : '#000',
        1.8,
        0.22,
        'stroke-dasharray="6 4"',
      );
    canvas.fill('M400 380H900V520H400Z', canvas.shading([0, 400], [0, 490], '0:-.24 .4:+.14 1:-.24'));
  });
  return canvas;
};

export const drawBeanie = ({ colors, print, back }: GarmentDesign): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(500, 528, 230, 18, 0.34);
  const dome = symmetric('500,76 570,88 640,150 680,250 688,380! 500,400');
  cloth(
    canvas,
    dome,
    colors.main,
    [
      [560, 200, 90, 16, 70, 0.5],
      [440, 200, 90, 16, 110, 0.5],
    ],
    () => {
      for (let rib = -9; rib <= 9; rib += 1)
        canvas.stroke(
          `M${500 + rib * 5} 70C${500 + rib * 20} 140 ${500 + rib * 22} 260 ${500 + rib * 21} 410`,
          '#000',
          6,
          luminance(colors.main) < 0.25 ? 0.36 : 0.13,
        );
      canvas.glow(470, 190, 110, 60, '#fff', 0.2);
    },
  );
  const cuff = symmetric('500,372 690,360! 700,430 694,510! 500,524');
  canvas.panel(cuff, colors.second, { raised: true });
  canvas.clipped(cuff, () => {
    for (let x = 306; x < 710; x += 21)
      canvas.stroke(`M${x} 350V530`, '#000', 7, luminance(colors.second) < 0.25 ? 0.4 : 0.13);
    canvas.fill(
      'M280 340H720V540H280Z',
      canvas.shading([300, 0], [700, 0], '0:-.3 .2:-0 .45:+.1 .8:-0 1:-.3'),
    );
  });
  if (!back) {
    canvas.panel(shape('450,404! 550,404! 550,480! 450,480!'), colors.accent, { stitch: 5, raised: true });
    drawPrint(canvas, print, 500, 442, 0.36, colors.trim, colors.main);
  }
  return canvas;
};
