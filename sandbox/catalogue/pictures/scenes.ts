import { colorwayNamed } from '../data/colors.ts';
import { Canvas } from './canvas.ts';
import { darker, lighter } from './color.ts';
import { drawProduct } from './design.ts';
import type { Decor, Item, Scene } from './sceneList.ts';

/** A composed picture for the shop's editorial pages. */
export const drawScene = (scene: Scene): string => {
  const [width, height] = scene.size;
  const canvas = new Canvas();
  drawGround(canvas, scene);
  for (const item of scene.items) place(canvas, item);
  return canvas.toSvg([0, 0, width, height]);
};

const drawGround = (canvas: Canvas, { size: [width, height], ground, floor, decor, accent }: Scene): void => {
  canvas.fill(`M0 0H${width}V${height}H0Z`, ground);
  if (!decor && !floor) return;
  canvas.glow(width * 0.3, height * 0.16, width * 0.75, height * 0.6, '#fff', 0.2);
  if (decor) DECORS[decor](canvas, width, height, accent);
  if (floor) {
    const y = height * floor;
    canvas.fill(`M0 ${y}H${width}V${height}H0Z`, darker(ground, 0.1));
    canvas.fill(`M0 ${y}H${width}V${height}H0Z`, canvas.shading([0, y], [0, height], '0:-.16 .25:-0 1:+.14'));
  }
  canvas.fill(`M0 0H${width}V${height}H0Z`, canvas.shading([0, height * 0.6], [0, height], '0:-0 1:-.14'));
};

/** Shapes behind the products; they keep the upper part calm, where texts may stand. */
const DECORS: Record<Decor, (canvas: Canvas, width: number, height: number, color: string) => void> = {
  sun: (canvas, width, height, color) => {
    canvas.add(
      `<circle cx="${width * 0.5}" cy="${height * 0.58}" r="${Math.min(width, height) * 0.36}" fill="${color}"/>`,
    );
  },
  arches: (canvas, width, height, color) => {
    const span = width * 0.26;
    for (const [left, top, tone] of [
      [0.07, 0.52, 0],
      [0.37, 0.36, 0.1],
      [0.67, 0.6, 0.2],
    ] as const) {
      const [x, y] = [width * left, height * top + span / 2];
      canvas.fill(
        `M${x} ${height}V${y}A${span / 2} ${span / 2} 0 0 1 ${x + span} ${y}V${height}Z`,
        lighter(color, tone),
      );
    }
  },
  bands: (canvas, width, height, color) => {
    for (const [start, share, tone] of [
      [0.52, 0.2, 0],
      [0.78, 0.1, 0.2],
      [0.94, 0.05, 0.4],
    ] as const)
      canvas.fill(
        `M0 ${height * (start + 0.22)}L${width} ${height * (start - 0.14)}V${height * (start - 0.14 + share)}L0 ${height * (start + 0.22 + share)}Z`,
        lighter(color, tone),
      );
  },
  hills: (canvas, width, height, color) => {
    for (const [top, tone] of [
      [0.5, 0.25],
      [0.62, 0.12],
      [0.76, 0],
    ] as const)
      canvas.fill(
        `M0 ${height * (top + 0.08)}C${width * 0.25} ${height * (top - 0.12)} ${width * 0.45} ${height * (top + 0.2)} ${width * 0.7} ${height * top}S${width} ${height * (top + 0.04)} ${width} ${height * (top + 0.04)}V${height}H0Z`,
        lighter(color, tone),
      );
  },
  podium: (canvas, width, height, color) => {
    const [middle, top, half] = [width / 2, height * 0.76, width * 0.4];
    canvas.fill(`M${middle - half} ${top}V${height}H${middle + half}V${top}Z`, color);
    canvas.fill(
      `M${middle - half} ${top}V${height}H${middle + half}V${top}Z`,
      canvas.shading([middle - half, 0], [middle + half, 0], '0:-.2 .3:+.1 .7:-.02 1:-.26'),
    );
    canvas.add(
      `<ellipse cx="${middle}" cy="${top}" rx="${half}" ry="${half * 0.16}" fill="${lighter(color, 0.22)}"/>`,
    );
  },
};

/** The middle of every drawing. */
const [CENTRE_X, CENTRE_Y] = [500, 330];

const place = (
  canvas: Canvas,
  { drawing, colorway, scheme = 'panels', print = 'none', x, y, scale, turn = 0 }: Item,
): void => {
  const product = drawProduct({ drawing, colors: colorwayNamed(colorway), scheme, print });
  const floats = turn !== 0;
  if (floats) canvas.glow(x, y + 270 * scale, 360 * scale, 34 * scale, '#000', 0.3);
  canvas.embed(
    product,
    `translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(${-CENTRE_X} ${-CENTRE_Y})`,
    !floats,
  );
};
