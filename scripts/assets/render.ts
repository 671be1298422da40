import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import type { Picture } from './picture.ts';

const SCALES = [1, 2, 3];

export const toSvg = ({ width, height, body }: Picture, scale: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * scale)}" ` +
  `height="${Math.round(height * scale)}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${body}</svg>`;

/** Writes `name.png`, `name@2x.png` and `name@3x.png`. */
export const render = async (picture: Picture, folder: string) => {
  for (const scale of SCALES) {
    const suffix = scale === 1 ? '' : `@${scale}x`;
    const file = join(folder, `${picture.file ?? picture.name}${suffix}.png`);
    await mkdir(dirname(file), { recursive: true });
    const png = await sharp(Buffer.from(toSvg(picture, scale)))
      .png({ palette: true, effort: 10, compressionLevel: 9 })
      .toBuffer();
    await writeFile(file, png);
  }
};
