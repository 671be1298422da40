import { readFileSync } from 'node:fs';

type Box = { x: number; y: number; width: number; height: number };

/** Draws a file of `marks/` as large as the box allows; `crop` is the part of the drawing to show. */
export const mark = (file: string, crop: string, { x, y, width, height }: Box, color = '#000') =>
  readFileSync(new URL(`../marks/${file}.svg`, import.meta.url), 'utf8').replace(
    /<svg[^>]*>/,
    `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${crop}" fill="${color}">`,
  );
