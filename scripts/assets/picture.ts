/** One picture of the app: its size in design pixels and what is drawn on it, as SVG elements. */
export type Picture = {
  name: string;
  width: number;
  height: number;
  body: string;
  /** The file below the table's folder, where it is not called like the picture. */
  file?: string;
};

export const BLACK = '#131313';
export const GRAY = '#898b8e';
export const WHITE = '#ffffff';
export const RED = '#a41d23';
export const BRIGHT_RED = '#d0021b';
export const GREEN = '#1f8a4c';

/**
 * Outlines of one weight with mitred corners and square-cut ends: this is what makes the icons a family.
 * An edge is sharp where the middle of its line lies three quarters of a pixel beside the pixel grid.
 */
export const line = (d: string, color = BLACK, weight = 1.5) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${weight}" stroke-miterlimit="8"/>`;

export const solid = (d: string, color = BLACK) => `<path d="${d}" fill="${color}" fill-rule="evenodd"/>`;

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

export const box = (x: number, y: number, width: number, height: number) =>
  `M${x} ${y}h${width}v${height}h${-width}Z`;

export const place = (body: string, x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${body}</g>`;

export const icon = (name: string, width: number, height: number, ...parts: string[]): Picture => ({
  name,
  width,
  height,
  body: parts.join(''),
});
