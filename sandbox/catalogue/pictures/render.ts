import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import sharp from 'sharp';

import { defaultStorePath } from '../../store.ts';

/** Pictures are small and many: one thread for each is faster than several for one. */
sharp.concurrency(1);

/** Node has four background threads. One must be left for files and for packing what is sent. */
export const DRAWN_AT_ONCE = 3;

/** Changes with the drawings and with what they show, so that a kept picture is never an old one. */
const versionOf = (...folders: string[]): string => {
  const hash = createHash('sha256');
  for (const folder of folders)
    for (const file of readdirSync(folder).sort()) hash.update(file).update(readFileSync(join(folder, file)));
  return hash.digest('hex').slice(0, 16);
};

const version = versionOf(import.meta.dirname, join(import.meta.dirname, '..', 'data'));
const keptPictures = join(dirname(defaultStorePath()), 'pictures');
const underWay = new Map<string, Promise<Buffer>>();

/** A drawing in pixels. It is drawn when it is first asked for and then kept on disk. */
export const renderPicture = (name: string, width: number, draw: () => string): Promise<Buffer> => {
  const file = join(keptPictures, version, `${name}_${width}.webp`);
  const running = underWay.get(file);
  if (running) return running;
  const picture = readFile(file)
    .catch(async () => {
      const rendered = await inTurn(() =>
        sharp(Buffer.from(draw()))
          .resize({ width })
          .webp({ quality: 80, alphaQuality: 75, effort: 2 })
          .toBuffer(),
      );
      // A picture that can't be kept can still be shown.
      await keep(file, rendered).catch(() => undefined);
      return rendered;
    })
    .finally(() => underWay.delete(file));
  underWay.set(file, picture);
  return picture;
};

const keep = async (file: string, picture: Buffer): Promise<void> => {
  if (await mkdir(dirname(file), { recursive: true })) await dropOldVersions();
  // Renamed when complete, so that nobody reads half a picture.
  await writeFile(`${file}.${process.pid}`, picture);
  await rename(`${file}.${process.pid}`, file);
};

const dropOldVersions = async (): Promise<void> => {
  const old = (await readdir(keptPictures)).filter(name => name !== version);
  await Promise.all(old.map(name => rm(join(keptPictures, name), { recursive: true, force: true })));
};

let drawing = 0;
const waiting: (() => void)[] = [];

const inTurn = async <T>(draw: () => Promise<T>): Promise<T> => {
  if (drawing < DRAWN_AT_ONCE) drawing += 1;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await draw();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else drawing -= 1;
  }
};
