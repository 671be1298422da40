import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import sharp from 'sharp';

import { defaultStorePath } from '../../store.ts';

/** Pictures are small and many: one thread for each is faster than several for one. */
sharp.concurrency(1);

const folder = join(dirname(defaultStorePath()), 'pictures');
const underWay = new Map<string, Promise<Buffer>>();

/** A drawing in pixels. It is rendered when it is first asked for and kept on disk under its own content. */
export const renderPicture = (svg: string, width: number): Promise<Buffer> => {
  const name = `${createHash('sha256').update(svg).digest('hex').slice(0, 24)}_${width}.webp`;
  const running = underWay.get(name);
  if (running) return running;
  const picture = keptOr(join(folder, name), () =>
    sharp(Buffer.from(svg)).resize({ width }).webp({ quality: 80, alphaQuality: 75, effort: 2 }).toBuffer(),
  ).finally(() => underWay.delete(name));
  underWay.set(name, picture);
  return picture;
};

const keptOr = async (file: string, render: () => Promise<Buffer>): Promise<Buffer> => {
  const kept = await readFile(file).catch(() => undefined);
  if (kept) return kept;
  const picture = await render();
  await mkdir(folder, { recursive: true });
  // Renamed when complete, so that nobody reads half a picture.
  await writeFile(`${file}.${process.pid}`, picture);
  await rename(`${file}.${process.pid}`, file);
  return picture;
};
