import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';

import { getPDPImages } from '../model/images';
import type { ProductDetails } from '../model/types';
import { useLowestProductPrice } from '../offers/hooks';
import { useProductLabel } from '../products/hooks';
import { describeProduct, getShownName } from './details/describeProduct';
import { fetchContentProductAttributes } from './details/fetchContentProductAttributes';
import { makePreview } from './preview';
import type { ProductHead } from './preview';
import type { TappedProduct } from './tappedProduct';

/** What the editors have written comes later than the rest of the page, so it slides in. */
const fetchContent = (productId: number) =>
  fetchContentProductAttributes({ productId }).finally(() => performLayoutAnimation());

/** Everything that the page shows of a product, from what the tile knew until the platform has told more. */
export function useProductHead(productId: number, product?: ProductDetails, tapped?: TappedProduct) {
  const { hasSilentSale } = useCMSSiteFeatures();
  const { data: content, isPending } = useQuery({
    queryKey: ['product-attributes', productId],
    queryFn: () => fetchContent(productId),
  });
  const label = useProductLabel(product);
  const { lowestPriceWithoutDiscount, discountRate } = useLowestProductPrice(product);

  const head = useMemo((): ProductHead | undefined => {
    if (!product) return tapped && makePreview(tapped.product, hasSilentSale);
    const images = getPDPImages('carousel', product);
    return { ...getShownName(product, content), label, lowestPriceWithoutDiscount, discountRate, images };
  }, [product, tapped, hasSilentSale, content, label, lowestPriceWithoutDiscount, discountRate]);

  const details = useMemo(() => (product ? describeProduct(product, content) : {}), [product, content]);
  return { head, details, areDetailsSettled: !isPending };
}
