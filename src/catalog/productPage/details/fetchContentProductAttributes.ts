import { fetchProductAttributeContent } from '@/storefront/content/requests';

/** What the shop's editors tell of one product, by the kind of content. The page reads four of them. */
export type ProductContentAttributes = Partial<Record<string, string>>;

export async function fetchContentProductAttributes({ productId }: { productId: number }) {
  const { entries = [] } = await fetchProductAttributeContent({ codes: [productId] });
  const texts = entries.map(({ contentTypeCode, components }) => [contentTypeCode, components[0]?.value]);
  return Object.fromEntries(texts.filter(([, text]) => text)) as ProductContentAttributes;
}
