import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { readText } from '@/storefront/content/readers';
import { fetchProductAttributeContent } from '@/storefront/content/requests';

import { getGenderFromProduct, getNameAndNickname, getProductNameAndNickname } from '../model/identity';
import type { ProductName } from '../model/identity';
import { getPDPImages } from '../model/images';
import type { ProductDetails } from '../model/types';
import { useLowestProductPrice } from '../offers/hooks';
import { useProductLabel } from '../products/hooks';
import { makePreview } from './tappedProduct';
import type { ProductHead, TappedProduct } from './tappedProduct';

/** Editorial texts arrive after the rest of the page, so the change is animated. */
const fetchContent = (productId: number) =>
  fetchContentProductAttributes({ productId }).finally(() => performLayoutAnimation());

/** Everything that the page shows about a product: first the data of the tapped tile, then that of the platform. */
export function useProductHead(productId: number, product?: ProductDetails, tapped?: TappedProduct) {
  const { hasSilentSale } = useCMSSiteFeatures();
  const { data: content, isPending } = useQuery({
    queryKey: ['product-attributes', productId],
    queryFn: () => fetchContent(productId),
  });
  const label = useProductLabel(product);
  const price = useLowestProductPrice(product);

  const head = useMemo((): ProductHead | undefined => {
    if (!product) return tapped && makePreview(tapped.product, hasSilentSale);
    const images = getPDPImages('carousel', product);
    return { ...getShownName(product, content), label, price, images };
  }, [product, tapped, hasSilentSale, content, label, price]);

  const details = useMemo(() => (product ? describeProduct(product, content) : {}), [product, content]);
  return { head, details, areDetailsFinal: !isPending };
}

/** The shop's editors may have given the product another name than the platform knows. */
const getShownName = (product: ProductDetails, content?: ProductContentAttributes): ProductName =>
  content?.shortDescription
    ? getNameAndNickname(content.shortDescription)
    : getProductNameAndNickname(product);

/** The rows of the details table: nothing until the editors' texts are there, and no row without a value. */
export function describeProduct(
  product: ProductDetails,
  content?: ProductContentAttributes,
): Record<string, string> {
  if (!content) return {};
  const { nickname, brand, manufacturerSku, colorway, gender } = shopPDPTexts.attributes;
  const { result } = product;
  const rows: [string, string | undefined][] = [
    [nickname, getShownName(product, content).nickname],
    [brand, content.brand || result.brand.name],
    [manufacturerSku, content.manufacturerSku],
    [colorway, content.colorway || result.colors?.[0]?.color.name],
    [gender, getGenderFromProduct(product)],
  ];
  return Object.fromEntries(rows.filter((row): row is [string, string] => row[1] !== undefined));
}

/** Editorial texts for one product, by the kind of content. The page uses four of them. */
type ProductContentAttributes = Partial<Record<string, string>>;

async function fetchContentProductAttributes({ productId }: { productId: number }) {
  const { entries = [] } = await fetchProductAttributeContent({ codes: [productId] });
  const texts = entries.map(({ contentTypeCode, components }) => [contentTypeCode, readText(components[0])]);
  return Object.fromEntries(texts.filter(([, text]) => text)) as ProductContentAttributes;
}
