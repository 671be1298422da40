import { Canvas, line, shape, type Outline, type Point } from './canvas.ts';
import { darker, luminance } from './color.ts';

/** The materials of a shoe, each with its colour. */
export interface ShoeColors {
  upper: string;
  overlay: string;
  toe: string;
  accent: string;
  lining: string;
  tongue: string;
  lace: string;
  midsole: string;
  outsole: string;
}

interface ShoePart {
  points: Outline;
  color: keyof ShoeColors;
  seam?: number;
}

/** A shoe from its outer side, toe to the right, on a ground line at 520 of a field of 1000 by 600. */
export interface Silhouette {
  upper: Outline;
  tongue: Outline;
  /** The far wall of the opening, seen over the near one. */
  opening: Outline;
  collar: Outline;
  collarWidth: number;
  /** From the first to the last pair of eyelets; the ridge is the line over which the laces go. */
  laces?: { from: Point; to: Point; count: number; rise: Point };
  parts: readonly ShoePart[];
  sole: Outline;
  /** The upper is a fabric instead of leather. */
  knit?: number;
  details?: (canvas: Canvas, colors: ShoeColors) => void;
  soleDetails?: (canvas: Canvas, colors: ShoeColors) => void;
}

export const drawSide = (silhouette: Silhouette, colors: ShoeColors): Canvas => {
  const canvas = new Canvas();
  canvas.shadow(510, 523, 440, 24, 0.4).shadow(515, 521, 372, 8, 0.55);
  const upper = shape(silhouette.upper);

  canvas.panel(shape(silhouette.opening), darker(colors.lining, 0.3));
  canvas.panel(shape(silhouette.tongue), colors.tongue, { stitch: 9 });
  canvas.clipped(shape(silhouette.tongue), () => canvas.glow(400, 270, 70, 130, '#000', 0.3));

  const fabric = silhouette.knit && canvas.mesh(colors.upper, darker(colors.upper, 0.22), silhouette.knit);
  canvas.panel(upper, colors.upper, { raised: true, ...(fabric && { fill: fabric }) });
  canvas.clipped(upper, () => {
    silhouette.details?.(canvas, colors);
    for (const part of silhouette.parts)
      canvas.panel(shape(part.points), colors[part.color], {
        raised: true,
        ...(part.seam && { stitch: part.seam }),
      });
  });
  drawCollar(canvas, silhouette, colors);
  if (silhouette.laces) drawLaces(canvas, silhouette.laces, colors);
  canvas.clipped(upper, () => light(canvas));
  drawSole(canvas, silhouette, colors);
  return canvas;
};

const drawCollar = (canvas: Canvas, { collar, collarWidth }: Silhouette, { lining }: ShoeColors): void => {
  const edge = line(collar);
  const flat = 'style="stroke-linecap:butt"';
  canvas
    .stroke(edge, darker(lining, 0.45), collarWidth + 2.5, 1, flat)
    .stroke(edge, lining, collarWidth, 1, flat)
    .stroke(edge, '#000', collarWidth * 0.35, 0.08, `${flat} transform="translate(0 ${collarWidth * 0.25})"`)
    .stroke(edge, '#fff', collarWidth * 0.25, 0.4, `${flat} transform="translate(0 ${-collarWidth * 0.2})"`);
};

const drawLaces = (
  canvas: Canvas,
  laces: NonNullable<Silhouette['laces']>,
  { lace, overlay }: ShoeColors,
): void => {
  const { from, to, count, rise } = laces;
  for (let index = count - 1; index >= 0; index -= 1) {
    const share = index / (count - 1);
    const [x, y] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
    const band = line([
      [x, y],
      [x + rise[0] * 0.35, y + rise[1] * 0.55],
      [x + rise[0], y + rise[1]],
    ]);
    canvas
      .add(`<circle cx="${x}" cy="${y + 3}" r="8" fill="${darker(overlay, 0.45)}" fill-opacity=".8"/>`)
      .stroke(band, '#000', 17, 0.2, 'transform="translate(2 4)"')
      .stroke(band, darker(lace, luminance(lace) < 0.25 ? 0.6 : 0.38), 16)
      .stroke(band, lace, 13.5)
      .stroke(band, '#fff', 4, luminance(lace) < 0.25 ? 0.18 : 0.5, 'transform="translate(-3 -1)"')
      .stroke(band, '#000', 3, 0.1, 'transform="translate(4 1)"');
  }
};

const light = (canvas: Canvas): void => {
  const field = 'M0 0H1000V600H0Z';
  canvas
    .fill(field, canvas.shading([0, 180], [0, 470], '0:+.14 .45:+0 .6:-0 1:-.2'))
    .fill(field, canvas.shading([110, 0], [890, 0], '0:-.3 .1:-.06 .2:+.05 .35:+0 .9:-.03 1:-.26'))
    .glow(760, 372, 92, 26, '#fff', 0.34, 14);
};

const drawSole = (canvas: Canvas, silhouette: Silhouette, colors: ShoeColors): void => {
  const sole = shape(silhouette.sole);
  const field = 'M0 0H1000V600H0Z';
  canvas.fill(sole, '#000', 0.16, 'translate(0 -4)');
  canvas.panel(sole, colors.midsole);
  canvas.clipped(sole, () => {
    silhouette.soleDetails?.(canvas, colors);
    canvas
      .fill(field, canvas.shading([0, 430], [0, 522], '0:+.4 .2:+.06 .5:-0 1:-.26'))
      .fill(field, canvas.shading([110, 0], [900, 0], '0:-.24 .07:-0 .92:-0 1:-.22'));
  });
};

/** Rows of small holes, as in leather. */
export const perforate = (
  canvas: Canvas,
  from: Point,
  step: Point,
  rows: number,
  dots: number,
  color: string,
): void => {
  const holes: string[] = [];
  for (let row = 0; row < rows; row += 1)
    for (let dot = 0; dot < dots - row; dot += 1) {
      const x = from[0] + dot * step[0] + row * 9;
      const y = from[1] + dot * step[1] + row * 15;
      holes.push(`<ellipse cx="${x}" cy="${y}" rx="3.4" ry="2.9"/>`);
    }
  canvas.add(`<g fill="${darker(color, 0.62)}" fill-opacity=".7">${holes.join('')}</g>`);
};
