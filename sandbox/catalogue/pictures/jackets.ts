import { Canvas } from './canvas.ts';
import { darker, lighter } from './color.ts';
import {
  BUTT,
  cloth,
  drawLongSleeves,
  MIDDLE,
  ribs,
  SWEAT_FOLDS,
  symmetric,
  type GarmentDesign,
} from './garment.ts';
import { drawPrint } from './prints.ts';

type JacketKind = 'puffer' | 'varsity' | 'shell';

export const drawJacket = ({ colors, print, back }: GarmentDesign, kind: JacketKind): Canvas => {
  const canvas = new Canvas();
  drawLongSleeves(canvas, colors.second, colors.trim, kind === 'puffer');
  const body = symmetric('500,96 552,84 606,92 652,112! 648,170 658,250 668,380 666,510! 580,518 500,520');
  cloth(canvas, body, colors.main, kind === 'puffer' ? [] : SWEAT_FOLDS, () => {
    if (kind === 'shell') canvas.fill('M300 60H700V236L500 270L300 236Z', colors.accent);
    if (kind === 'puffer') quilt(canvas, colors.main);
    if (back) drawPrint(canvas, print, 500, 290, 1.1, colors.accent, colors.print);
  });
  ribs(canvas, symmetric('500,514 580,512 665,504! 656,546! 580,554 500,556'), colors.trim);
  const collar = symmetric(back ? '500,54 560,58 572,100! 500,112' : '500,62 556,54 576,98! 540,118 500,128');
  if (kind === 'varsity') ribs(canvas, collar, colors.trim);
  else
    cloth(canvas, collar, colors.main, [
      [540, 90, 40, 9, 100, 0.8],
      [460, 90, 40, 9, 80, 0.8],
    ]);
  if (back) return canvas;

  if (kind === 'varsity') {
    drawPrint(canvas, print, 586, 210, 0.36, colors.accent, colors.print);
    drawSnaps(canvas, colors);
  } else {
    canvas
      .stroke('M500 66V550', darker(colors.main, 0.6), 12, 0.9)
      .stroke('M500 66V550', lighter(colors.trim, 0.25), 5, 1, `stroke-dasharray="4 3" ${BUTT}`)
      .add(
        `<rect x="494" y="118" width="12" height="30" rx="4" fill="${colors.accent}" stroke="#000" stroke-opacity=".4"/>`,
      );
    drawPrint(canvas, print, 588, 214, 0.26, kind === 'shell' ? colors.main : colors.accent, colors.print);
  }
  for (const side of [-1, 1]) {
    const pocket = `M${MIDDLE + side * 82} 470L${MIDDLE + side * 116} 376`;
    canvas
      .stroke(pocket, darker(colors.main, 0.6), 7, 0.85)
      .stroke(pocket, '#fff', 2, 0.25, 'transform="translate(3 0)"');
  }
  return canvas;
};

const quilt = (canvas: Canvas, color: string): void => {
  for (let y = 150; y < 560; y += 58) {
    const roundness = canvas.shading([0, y - 58], [0, y], '0:-.3 .16:+.05 .36:+.3 .7:-.02 1:-.3');
    canvas.fill(`M300 ${y - 58}H700V${y}H300Z`, roundness);
    canvas.stroke(`M300 ${y}Q500 ${y + 10} 700 ${y}`, darker(color, 0.6), 3, 0.8);
  }
};

const drawSnaps = (canvas: Canvas, { main, trim }: GarmentDesign['colors']): void => {
  canvas.stroke('M500 122V514', darker(main, 0.5), 3, 0.8);
  for (let y = 146; y < 510; y += 58)
    canvas.add(
      `<circle cx="508" cy="${y + 1.5}" r="8.5" fill="#000" fill-opacity=".25"/>`,
      `<circle cx="508" cy="${y}" r="8" fill="${trim}" stroke="${darker(trim, 0.4)}"/>`,
    );
};
