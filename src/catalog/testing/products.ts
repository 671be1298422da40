import { DEFAULT_MERCHANT_ID, PARTNER_USA_MERCHANT_ID } from '@/api/constants';

import { GENDER } from '../model/enumerations';
import type {
  BagLine,
  ItemAttribute,
  ListingEntry,
  ProductDetails,
  ProductImage,
  ProductPrice,
  ProductSize,
  SizeVariant,
  WishlistLine,
} from '../model/types';

/** Products as the platform returns them. A test gives only what it is about. */

export const makePrice = (amount = 150, discountRate = 0): ProductPrice => {
  const final = amount * (1 - discountRate / 100);
  return {
    priceExclTaxes: final,
    priceInclTaxes: final,
    discountExclTaxes: amount - final,
    discountRate,
    formattedPrice: `$${final}`,
    formattedPriceWithoutDiscount: `$${amount}`,
    formattedPriceWithoutCurrency: String(final),
  };
};

const makeOffer =
  (merchantId: number) =>
  (quantity: number, price = 150, priceWithoutDiscount = price): SizeVariant => ({
    merchantId,
    quantity,
    formattedPrice: `$${price}`,
    formattedPriceWithoutDiscount: `$${priceWithoutDiscount}`,
    priceInclTaxes: price,
    priceInclTaxesWithoutDiscount: priceWithoutDiscount,
  });

export const ownOffer = makeOffer(DEFAULT_MERCHANT_ID);
export const partnerOffer = makeOffer(PARTNER_USA_MERCHANT_ID);

/** "42 EU" has the id "42". */
export function makeSize(label: string, variants: SizeVariant[] = [ownOffer(5)]): ProductSize {
  const [sizeDescription = '', scaleAbbreviation = ''] = label.split(' ');
  return { sizeId: sizeDescription, sizeDescription, scale: '204', scaleAbbreviation, variants };
}

const sizeAttributes = ({
  sizeId,
  sizeDescription,
  scale,
  scaleAbbreviation,
}: ProductSize): ItemAttribute[] => [
  { type: 4, description: 'ScaleAbbreviation', value: scaleAbbreviation },
  { type: 0, description: 'Size', value: sizeId },
  { type: 1, description: 'SizeDescription', value: sizeDescription },
  { type: 2, description: 'Scale', value: scale },
];

const WIDTHS = ['300', '600', '2048'];

const makeImages = (orders: number[]): ProductImage[] =>
  orders.flatMap(order =>
    WIDTHS.map(size => ({ order, size, url: `https://pictures.example/${order}_${size}` })),
  );

type DetailsOptions = Partial<ProductDetails['result']> & Partial<Omit<ProductDetails, 'result'>>;

export function makeDetails({
  sizes = [makeSize('42 EU')],
  price,
  imageGroups,
  slug,
  ...result
}: DetailsOptions = {}) {
  const details: ProductDetails = {
    result: {
      id: 17,
      shortDescription: 'Scree Trail Mid "Gallery White"',
      description: 'Light where it can be, solid where it has to be.',
      sku: 'FJ2034-543',
      brand: { id: 18, name: 'Fjellmark' },
      gender: GENDER.MEN,
      categories: [{ id: 1501, parentId: 0, gender: GENDER.MEN }],
      labels: [],
      colors: [{ tags: ['MainColor'], color: { name: 'WHITE' } }],
      variants: sizes.flatMap(size =>
        size.variants.map(({ merchantId }) => ({
          id: `${merchantId}-${size.sizeId}`,
          merchantId,
          size: size.sizeId,
          scale: size.scale,
          attributes: sizeAttributes(size),
        })),
      ),
      preferedMerchant: { merchantId: DEFAULT_MERCHANT_ID },
      ...result,
    },
    sizes,
    price: price ?? makePrice(),
    imageGroups:
      imageGroups ??
      [1, 2, 3].map(order => ({
        order,
        images: makeImages([order]).map(({ size, url }) => ({ size, url })),
      })),
    slug: slug ?? 'scree-trail-mid-17',
  };
  return details;
}

export const makeEntry = (entry: Partial<ListingEntry> = {}): ListingEntry => ({
  id: 17,
  shortDescription: 'Scree Trail Mid "Gallery White"',
  images: makeImages([1, 2]),
  price: 150,
  formattedPrice: '$150',
  formattedPriceWithoutDiscount: '$150',
  currencyIsoCode: 'USD',
  brand: { id: 18, name: 'Fjellmark' },
  merchantId: DEFAULT_MERCHANT_ID,
  labels: [],
  categories: [{ id: 1501, parentId: 0 }],
  ...entry,
});

const makeLine = (size: ProductSize) => ({
  id: 'line-1',
  productId: 17,
  merchantId: DEFAULT_MERCHANT_ID,
  productName: 'Scree Trail Mid "Gallery White"',
  brandName: 'Fjellmark',
  attributes: sizeAttributes(size),
  categories: [{ id: 1501, parentId: 0 }],
  images: { images: makeImages([1, 2]) },
  price: makePrice(),
  quantity: 1,
});

type LineOptions<Line> = Partial<Line> & { size?: ProductSize };

export const makeBagLine = ({ size = makeSize('42 EU'), ...line }: LineOptions<BagLine> = {}): BagLine => ({
  ...makeLine(size),
  sizes: [size],
  fulfillmentInfo: null,
  promotionDetail: null,
  ...line,
});

export const makeWishlistLine = ({
  size = makeSize('42 EU'),
  ...line
}: LineOptions<WishlistLine> = {}): WishlistLine => ({ ...makeLine(size), labels: [], sizes: null, ...line });
