import type { Canvas } from './canvas.ts';

/** Graphics on chests, backs, caps and bags, drawn around 0,0 in a field of about 200 by 200. */
export const PRINTS = ['none', 'mark', 'ridge', 'sun', 'grid', 'orbit', 'waves', 'blocks', 'steps'] as const;
export type Print = (typeof PRINTS)[number];

export const drawPrint = (
  canvas: Canvas,
  print: Print,
  x: number,
  y: number,
  scale: number,
  ink: string,
  second: string,
): void => {
  if (print === 'none') return;
  canvas.placed(`translate(${x} ${y}) scale(${scale})`, () => drawings[print](canvas, ink, second));
};

const drawings: Record<Exclude<Print, 'none'>, (canvas: Canvas, ink: string, second: string) => void> = {
  // the shop's own letter, cut like a folded ribbon
  mark: (canvas, ink) => {
    canvas.fill('M-80 60V-60H-50L0 10L50 -60H80V60H50V-8L0 62L-50 -8V60Z', ink);
  },
  ridge: (canvas, ink, second) => {
    canvas.add(`<circle cx="34" cy="-34" r="34" fill="${second}"/>`);
    canvas.fill('M-100 70L-34 -38L0 14L26 -18L100 70Z', ink);
    canvas.fill('M-34 -38L-56 -2L-36 8L-22 -6L-12 -4Z', '#ffffff', 0.7);
  },
  sun: (canvas, ink, second) => {
    canvas.add(`<circle r="62" fill="${second}"/>`);
    for (let y = 2; y < 70; y += 17)
      canvas.add(`<rect x="-80" y="${y}" width="160" height="${3 + y / 9}" fill="${ink}"/>`);
  },
  grid: (canvas, ink, second) => {
    for (let row = 0; row < 4; row += 1)
      for (let column = 0; column < 4; column += 1)
        canvas.add(
          `<circle cx="${column * 42 - 63}" cy="${row * 42 - 63}" r="${6 + ((row * 3 + column * 5) % 4) * 4}" fill="${(row + column) % 3 ? ink : second}"/>`,
        );
  },
  orbit: (canvas, ink, second) => {
    for (const [radiusX, radiusY, turn] of [
      [92, 34, -24],
      [92, 34, 36],
      [92, 34, 96],
    ] as const)
      canvas.add(
        `<ellipse rx="${radiusX}" ry="${radiusY}" fill="none" stroke="${ink}" stroke-width="7" transform="rotate(${turn})"/>`,
      );
    canvas.add(`<circle r="17" fill="${second}"/>`);
  },
  waves: (canvas, ink, second) => {
    for (let row = 0; row < 5; row += 1)
      canvas.stroke(`M-90 ${row * 30 - 60}q22 -30 45 0t45 0t45 0t45 0`, row % 2 ? second : ink, 9);
  },
  blocks: (canvas, ink, second) => {
    canvas
      .fill('M-90 -70H10V-6H-90Z', ink)
      .fill('M22 -70H90V30H22Z', second)
      .fill('M-90 6H10V70H-90Z', second)
      .fill('M22 42H90V70H22Z', ink);
  },
  steps: (canvas, ink, second) => {
    canvas
      .fill('M-90 70V30H-40V-10H10V-50H60V-70H90V70Z', ink)
      .fill('M-90 14V-26H-56V14Z M-40 -26V-66H-6V-26Z', second);
  },
};
