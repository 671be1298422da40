import sharp from 'sharp';
import type { Picture } from './picture.ts';

const SCREEN_SCALES = [1, 2, 3];

const toSvg = ({ width, height, body }: Picture, scale: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * scale)}" ` +
  `height="${Math.round(height * scale)}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${body}</svg>`;

const toPng = async (picture: Picture, scale: number) => {
  try {
    return await sharp(Buffer.from(toSvg(picture, scale)))
      .png({ palette: true, effort: 10, compressionLevel: 9 })
      .toBuffer();
  } catch (cause) {
    throw new Error(`Could not draw ${picture.name}`, { cause });
  }
};

/** The picture's files, as a rule `name.png`, `name@2x.png` and `name@3x.png`, with their contents. */
export const render = (picture: Picture, scales = SCREEN_SCALES) =>
  Promise.all(
    scales.map(async scale => ({
      file: `${picture.file ?? picture.name}${scale === 1 ? '' : `@${scale}x`}.png`,
      png: await toPng(picture, scale),
    })),
  );
