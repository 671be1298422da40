import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import { notFound } from '../../errors.ts';
import { Reply, type Router } from '../../router.ts';
import { productById } from '../data/products.ts';
import { viewCountOf } from './design.ts';
import { SCENES } from './sceneList.ts';
import { productPicture, scenePicture } from './shopPictures.ts';
import { MEDIA_PATH, WIDTHS } from './urls.ts';

export const registerPictures = (router: Router): void => {
  const media = router.under(MEDIA_PATH, { access: 'open' });

  media.get('/products/*', async ({ params }) => {
    const [, id, view, width] = /(\d+)_(\d)_(\d+)\.webp$/.exec(params['*'])?.map(Number) ?? [];
    const product = productById(id ?? 0);
    if (!product || !view || view > viewCountOf(product.design.drawing) || !width || !WIDTHS.includes(width))
      throw notFound('The picture');
    return answer(await productPicture(product, view, width));
  });

  media.get('/content/:file', async ({ params }) => {
    const [, name = '', width] = /^([a-z0-9-]+)_(\d+)\.webp$/.exec(params.file) ?? [];
    if (!Object.hasOwn(SCENES, name) || !WIDTHS.includes(Number(width))) throw notFound('The picture');
    return answer(await scenePicture(name, Number(width)));
  });

  media.get('/films/:file', async ({ params, headers }) => {
    if (!FILMS.includes(params.file)) throw notFound('The film');
    return film(await readFile(join(import.meta.dirname, '..', 'films', params.file)), headers.range);
  });
};

const FILMS = ['court-season.mp4'];

/** Phones play only what they can ask for piece by piece. */
const film = (bytes: Buffer, range = ''): Reply => {
  const headers = { 'content-type': 'video/mp4', 'accept-ranges': 'bytes', ...KEEP };
  const [, from, until] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (from === undefined) return new Reply({ body: bytes, headers });
  const start = Number(from);
  const end = Math.min(until ? Number(until) : Infinity, bytes.length - 1);
  if (start > end) return new Reply({ status: 416, headers: { 'content-range': `bytes */${bytes.length}` } });
  return new Reply({
    status: 206,
    body: bytes.subarray(start, end + 1),
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` },
  });
};

const KEEP = { 'cache-control': 'public, max-age=86400' };

const answer = (body: Buffer): Reply =>
  new Reply({ body, headers: { 'content-type': 'image/webp', ...KEEP } });
