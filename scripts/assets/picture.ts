/** One picture of the app: its size in design pixels and what is drawn on it, as SVG elements. */
export type Picture = {
  name: string;
  width: number;
  height: number;
  body: string;
  /** The file's name where it differs from the picture's, and its folder below the table's. */
  file?: string;
};

export const BLACK = '#131313';
export const GRAY = '#898b8e';
export const RED = '#a41d23';
export const WHITE = '#ffffff';

type Stroke = { color?: string; weight?: number; fill?: string };

/** Outlines share one weight, square ends and mitred corners: this is what makes the icons a family. */
export const outline = (paths: string, { color = BLACK, weight = 1.5, fill = 'none' }: Stroke = {}) =>
  `<g fill="${fill}" stroke="${color}" stroke-width="${weight}" stroke-linejoin="miter">${paths}</g>`;

export const path = (d: string, attributes = '') => `<path d="${d}" ${attributes}/>`;

export const solid = (d: string, color = BLACK) => `<path d="${d}" fill="${color}" fill-rule="evenodd"/>`;

/** Lays a drawing made on another grid over this one. */
export const place = (body: string, x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${body}</g>`;
