import type { Catalogue, Product, ProductOffer, ProductSize } from '../types.ts';

const offer = (
  merchantId: number,
  price: number,
  quantity: number,
  priceWithoutDiscount = price,
): ProductOffer => ({
  variantId: '',
  merchantId,
  price,
  priceWithoutDiscount,
  quantity,
});

const product = (id: number, name: string, sizes: Record<string, ProductOffer[]>): Product => ({
  id,
  name,
  slug: `${name.toLowerCase().replace(/\W+/g, '-')}-${id}`,
  brand: { id: 1664, name: 'Nike', slug: 'nike' },
  gender: 1,
  categories: [{ id: 139522, name: 'Nike Shoes', parentId: 0, gender: 1 }],
  labels: [],
  colors: [{ color: { id: 112496, name: 'WHITE' }, tags: ['MainColor'] }],
  images: [{ order: 1, size: '300', url: `/platform/media/${id}.svg` }],
  sizes: Object.entries(sizes).map(([sizeId, offers]): ProductSize => ({
    sizeId,
    sizeDescription: String(Number(sizeId) / 4),
    scale: '16319',
    scaleDescription: 'Nike US Men',
    scaleAbbreviation: 'US',
    offers: offers.map(one => ({ ...one, variantId: `${id}-${sizeId}` })),
  })),
});

/** Prices and stocks that sums can be done with in the head. */
const PRODUCTS = [
  product(1001, 'Court "White"', {
    28: [offer(11218, 100, 5), offer(12949, 80, 1)],
    32: [offer(11218, 100, 5)],
  }),
  product(1002, 'Runner "Grey"', { 28: [offer(11218, 200, 5, 250)], 36: [offer(11218, 200, 0)] }),
  product(1003, 'Slide "Black"', { 28: [offer(11218, 50, 50)] }),
];

export const testCatalogue: Catalogue = {
  findProduct: id => PRODUCTS.find(one => one.id === id),
  sampleProducts: count => PRODUCTS.slice(0, count),
};
