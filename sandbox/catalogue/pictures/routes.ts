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
    // Older addresses name a view by a long number that ends in it, and come in more widths.
    const [, id, view, wanted = 0] =
      /(\d+)_\d*(\d)_(\d+)\.(?:webp|jpg)$/.exec(params['*'])?.map(Number) ?? [];
    const product = productById(id ?? 0);
    const width = WIDTHS.find(kept => kept >= wanted);
    if (!product || !view || view > viewCountOf(product.design.drawing) || !width)
      throw notFound('The picture');
    return answer(await productPicture(product, view, width));
  });

  media.get('/content/:file', async ({ params }) => {
    const [, name = '', width] = /^([a-z0-9-]+)_(\d+)\.webp$/.exec(params.file) ?? [];
    if (!Object.hasOwn(SCENES, name) || !WIDTHS.includes(Number(width))) throw notFound('The picture');
    return answer(await scenePicture(name, Number(width)));
  });

  media.get('/films/:file', async ({ params }) => {
    if (!FILMS.includes(params.file)) throw notFound('The film');
    return answer(await readFile(join(import.meta.dirname, '..', 'films', params.file)), 'video/mp4');
  });
};

const FILMS = ['court-season.mp4'];

const answer = (body: Buffer, type = 'image/webp'): Reply =>
  new Reply({ body, headers: { 'content-type': type, 'cache-control': 'public, max-age=86400' } });
