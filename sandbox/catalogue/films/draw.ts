import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';

import sharp from 'sharp';

import { colorwayNamed } from '../data/colors.ts';
import { Canvas } from '../pictures/canvas.ts';
import { drawProduct } from '../pictures/design.ts';

/**
 * Draws the film of a collection page again: `node sandbox/catalogue/films/draw.ts`. It needs ffmpeg, which
 * nothing else does, so the film itself is kept beside this file.
 */
const WIDTH = 960;
const HEIGHT = 540;
const FRAMES_PER_SECOND = 24;
const SHOE_SECONDS = 2;

const SHOES = [
  { drawing: 'courtLow', colorway: 'Court Green', ground: '#dfe8dd', band: '#c3d3c0' },
  { drawing: 'courtHigh', colorway: 'Harbor', ground: '#dfe5ee', band: '#c2cfe0' },
  { drawing: 'skateLow', colorway: 'Brick', ground: '#f0e0d6', band: '#e3c7b7' },
] as const;

const products = SHOES.map(({ drawing, colorway }) =>
  drawProduct({ drawing, colors: colorwayNamed(colorway), scheme: 'panels', print: 'none' }),
);

/** In from the left, a short rest, out to the right. */
const travel = (share: number): number => {
  const ease = (part: number): number => 1 - (1 - part) ** 3;
  if (share < 0.3) return ease(share / 0.3) - 1;
  return share > 0.75 ? 1 - ease((1 - share) / 0.25) : 0;
};

const drawFrame = (frame: number): string => {
  const seconds = frame / FRAMES_PER_SECOND;
  const index = Math.floor(seconds / SHOE_SECONDS) % SHOES.length;
  const share = (seconds % SHOE_SECONDS) / SHOE_SECONDS;
  const { ground, band } = SHOES[index]!;
  const canvas = new Canvas().fill(`M0 0H${WIDTH}V${HEIGHT}H0Z`, ground);
  for (let x = -2; x < 5; x += 1) {
    const left = (x + ((seconds / SHOE_SECONDS) % 1)) * 240;
    canvas.fill(`M${left} ${HEIGHT}L${left + 260} 0H${left + 340}L${left + 80} ${HEIGHT}Z`, band);
  }
  const place = travel(share);
  const x = WIDTH / 2 + place * 900;
  const y = 276 + Math.sin(share * Math.PI * 4) * 5;
  canvas.embed(
    products[index]!,
    `translate(${x} ${y}) rotate(${-6 + place * 10}) scale(.74) translate(-500 -330)`,
  );
  return canvas.toSvg([0, 0, WIDTH, HEIGHT]);
};

const ffmpeg = spawn(
  'ffmpeg',
  [
    ...['-y', '-f', 'image2pipe', '-framerate', String(FRAMES_PER_SECOND), '-i', '-'],
    ...[
      '-c:v',
      'libx264',
      '-preset',
      'veryslow',
      '-crf',
      '27',
      '-pix_fmt',
      'yuv420p',
      '-movflags',
      '+faststart',
      '-an',
    ],
    join(import.meta.dirname, 'court-season.mp4'),
  ],
  { stdio: ['pipe', 'ignore', 'inherit'] },
);

const draw = async (): Promise<void> => {
  for (let frame = 0; frame < SHOES.length * SHOE_SECONDS * FRAMES_PER_SECOND; frame += 1) {
    const picture = await sharp(Buffer.from(drawFrame(frame)))
      .png({ compressionLevel: 1 })
      .toBuffer();
    if (!ffmpeg.stdin.write(picture)) await once(ffmpeg.stdin, 'drain');
  }
  ffmpeg.stdin.end();
  await once(ffmpeg, 'close');
};

void draw();
