import { badRequest, notFound, PlatformError } from '../errors.ts';
import type { PriceRecord } from '../money.ts';
import { priceRecord } from '../money.ts';
import type { SandboxRequest } from '../router.ts';
import type {
  Language,
  Product,
  ProductImage,
  ProductLabel,
  ProductOffer,
  ProductSize,
  Region,
  SandboxContext,
} from '../types.ts';

/** One offer of one size of a product, as bags, wishlists and orders point at it. */
export interface Choice {
  productId: number;
  merchantId: number;
  sizeId: string;
  scale: string;
}

interface ChosenOffer {
  product: Product;
  size: ProductSize;
  offer: ProductOffer;
}

export const findProduct = (context: SandboxContext, id: number): Product => {
  const product = context.catalogue.findProduct(id);
  if (!product) throw notFound('The product');
  return product;
};

/** Some callers know the size alone; it then means the product's own scale. */
export const findSize = (product: Product, sizeId: string, scale = ''): ProductSize | undefined =>
  product.sizes.find(size => size.sizeId === sizeId && (!scale || size.scale === scale));

export const findOffer = (context: SandboxContext, choice: Choice): ChosenOffer => {
  const product = findProduct(context, choice.productId);
  const size = findSize(product, choice.sizeId, choice.scale);
  const offer = size?.offers.find(({ merchantId }) => merchantId === choice.merchantId);
  if (!size || !offer) throw badRequest('This size is not sold by this merchant.', 10014);
  return { product, size, offer };
};

/** A stored choice may refer to a product that no longer exists in a newer catalogue. */
export const isStillSold =
  ({ catalogue }: SandboxContext) =>
  ({ productId, merchantId, sizeId, scale }: Choice): boolean => {
    const product = catalogue.findProduct(productId);
    const size = product && findSize(product, sizeId, scale);
    return size?.offers.some(offer => offer.merchantId === merchantId) ?? false;
  };

export const requireStock = ({ offer, product, size }: ChosenOffer, quantity: number): void => {
  if (offer.quantity >= quantity) return;
  const left = offer.quantity > 0 ? `Only ${offer.quantity} left` : 'None left';
  throw new PlatformError(400, 10023, `${left} of ${product.name} in size ${size.sizeDescription}.`);
};

export interface ItemAttribute {
  /** 0 Size, 1 SizeDescription, 2 Scale, 3 ScaleDescription, 4 ScaleAbbreviation. */
  type: number;
  description: string;
  value: string;
}

/** The five attributes of a size; clothes have no scale abbreviation. */
export const sizeAttributes = (size: ProductSize): ItemAttribute[] =>
  [
    { type: 4, description: 'ScaleAbbreviation', value: size.scaleAbbreviation },
    { type: 0, description: 'Size', value: size.sizeId },
    { type: 1, description: 'SizeDescription', value: size.sizeDescription },
    { type: 2, description: 'Scale', value: size.scale },
    { type: 3, description: 'ScaleDescription', value: size.scaleDescription },
  ].filter(({ value }) => value !== '');

export interface ProductRecord {
  productId: number;
  merchantId: number;
  quantity: number;
  productName: string;
  productSlug: string;
  brandId: number;
  brandName: string;
  price: PriceRecord;
  attributes: ItemAttribute[];
  images: { images: ProductImage[]; liveModelId: number };
  colors: Product['colors'];
  categories: Product['categories'];
  labels: Product['labels'];
}

/** Lists show no more than the first pictures; the product page asks for all. */
const TILE_PICTURES = 2;

/** What bag lines, wishlist items and order lines tell of their product alike. */
export const productRecord = (
  { product, size, offer }: { product: Product; size?: ProductSize; offer: ProductOffer },
  quantity: number,
  region: Region,
): ProductRecord => ({
  productId: product.id,
  merchantId: offer.merchantId,
  quantity,
  productName: product.name,
  productSlug: product.slug,
  brandId: product.brand.id,
  brandName: product.brand.name,
  price: priceRecord(region, offer),
  attributes: size ? sizeAttributes(size) : [],
  images: { images: product.images.filter(({ order }) => order <= TILE_PICTURES), liveModelId: 0 },
  colors: product.colors,
  categories: product.categories,
  labels: product.labels,
});

export const sizeRecords = (product: Product) =>
  product.sizes.map(({ sizeId, sizeDescription, scale, scaleAbbreviation }) => ({
    sizeId,
    sizeDescription,
    scale,
    scaleAbbreviation,
  }));

/** Every offer of a product, size by size. */
export const offerRecords = (product: Product, region: Region) =>
  product.sizes.flatMap(size =>
    size.offers.map(offer => ({
      id: offer.variantId,
      attributes: sizeAttributes(size),
      availableAt: [216, 42, 36, 215],
      merchantId: offer.merchantId,
      price: priceRecord(region, offer),
      purchaseChannel: 0,
      quantity: offer.quantity,
      size: size.sizeId,
      scale: size.scale,
      scaleAbbreviation: size.scaleAbbreviation,
      sizeDescription: size.sizeDescription,
      isOneSize: product.sizes.length === 1,
    })),
  );

/** Who is answered. */
export type Client = Pick<SandboxRequest, 'origin' | 'locale'>;

export const labelsIn = (language: Language, labels: readonly ProductLabel[]): ProductLabel[] =>
  labels.map(({ chineseName, ...label }) =>
    language === 'zh-CN' && chineseName ? { ...label, name: chineseName } : label,
  );

/** Pictures are stored as paths, and sent as addresses with the client's origin; labels have the client's language. */
export const forClient = <T extends { images: { images: ProductImage[] }; labels: ProductLabel[] }>(
  record: T,
  { origin, locale }: Client,
): T => ({
  ...record,
  labels: labelsIn(locale.language, record.labels),
  images: {
    ...record.images,
    images: record.images.images.map(image => ({ ...image, url: origin + image.url })),
  },
});
