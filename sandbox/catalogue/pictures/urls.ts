import { LOCAL_PATHS } from '../../../config/localPlatform.ts';
import type { ProductImage } from '../../types.ts';

/** Where pictures are served, under the platform. */
export const MEDIA_PATH = '/media';

export const WIDTHS = [200, 300, 600, 800, 1000, 2048];

/**
 * The pictures of a product: one for tiles, the same for large tiles, then the other views. Each product has a
 * folder of its own, two digits of its id at a time.
 */
export const productImages = (productId: number, views: number): ProductImage[] => {
  const folder = String(productId).match(/../g)!.join('/');
  return Array.from({ length: views }, (_, index) => index + 1).flatMap(order =>
    WIDTHS.map(width => ({
      order,
      size: String(width),
      url: `${LOCAL_PATHS.platform}${MEDIA_PATH}/products/${folder}/${productId}_${order}_${width}.webp`,
    })),
  );
};
