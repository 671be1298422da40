import { notFound } from '../../errors.ts';
import { Reply, type Router } from '../../router.ts';
import { productById } from '../data/products.ts';
import { drawView } from './design.ts';
import { renderPicture, type PictureFormat } from './render.ts';
import { drawScene } from './scenes.ts';
import { MEDIA_PATH, VIEW_COUNT, WIDTHS } from './urls.ts';

export const registerPictures = (router: Router): void => {
  const media = router.under(MEDIA_PATH, { access: 'open' });

  media.get('/products/*', ({ params }) => {
    const [, id, view, width] = /(\d+)_(\d)_(\d+)\.webp$/.exec(params['*'])?.map(Number) ?? [];
    const product = productById(id ?? 0);
    if (!product || !view || view > VIEW_COUNT || !width || !WIDTHS.includes(width))
      throw notFound('The picture');
    return picture(drawView(product.design, view), width, 'webp');
  });

  media.get('/content/:file', ({ params }) => {
    const [, name = '', width] = /^([a-z0-9-]+)_(\d+)\.jpg$/.exec(params.file) ?? [];
    const scene = drawScene(name);
    if (!scene || !WIDTHS.includes(Number(width))) throw notFound('The picture');
    return picture(scene, Number(width), 'jpeg');
  });
};

const picture = async (svg: string, width: number, format: PictureFormat): Promise<Reply> =>
  new Reply({
    body: await renderPicture(svg, width, format),
    headers: { 'content-type': `image/${format}`, 'cache-control': 'public, max-age=86400' },
  });
