import { notFound } from '../errors.ts';
import { labelsIn, offerRecords } from '../model/lines.ts';
import { priceRecord } from '../money.ts';
import type { RequestLocale, Router } from '../router.ts';
import type { ProductGender } from '../types.ts';
import {
  CATEGORIES,
  categoryById,
  categoryName,
  TOP_CATEGORIES,
  type CategoryNode,
} from './data/categories.ts';
import { describe } from './data/copy.ts';
import { SHOP } from './data/offers.ts';
import { productById, PRODUCTS, type CatalogueProduct } from './data/products.ts';
import { scaleById, sizeGuideColumns, usSizes, type Last } from './data/sizes.ts';
import { filterProducts } from './listing/filter.ts';
import { isInCategory } from './listing/membership.ts';
import { priceSpan } from './listing/prices.ts';

export const registerDetails = (router: Router): void => {
  router.get('/commerce/v1/products/:id', ({ params, locale, origin }) =>
    productDetails(findProduct(params.id), locale, origin),
  );
  router.get('/commerce/v1/products/:id/sizeguides', ({ params }) => {
    const { brand, scale } = findProduct(params.id);
    const maps = sizeGuideColumns(scale, brand.name);
    return maps.length > 0 ? [{ brand: { id: brand.id, name: brand.name }, maps }] : [];
  });
  router.get('/commerce/v1/sizescalemappings', ({ query, locale }) => {
    const gender = query.has('gender') ? (Number(query.get('gender')) as ProductGender) : undefined;
    const category = query.get('category');
    const last = category === null ? scaleById(query.get('sizescale') ?? '')?.last : lastOfCategory(category);
    const scales = last ? usSizes(last, gender) : [];
    if (category !== null) {
      // Its size filter offers what is in these scales, and each must lead to something.
      for (const scale of scales) {
        scale.sizes = scale.sizes.filter(({ position }) => {
          const chosen = { categories: category, gender: String(scale.gender), sizes: String(position) };
          return filterProducts(PRODUCTS, new URLSearchParams(chosen), locale.region).length > 0;
        });
      }
    }
    return scales.length > 0 ? [{ scales }] : [];
  });
  router.get('/commerce/v1/categories', ({ locale }) =>
    CATEGORIES.map(category => categoryRecord(category, locale)),
  );
  router.get('/commerce/v1/categories/top', ({ locale }) =>
    TOP_CATEGORIES.map(category => categoryRecord(category, locale)),
  );
};

const findProduct = (id: string): CatalogueProduct => {
  const product = productById(Number(id));
  if (!product) throw notFound('The product');
  return product;
};

/** The last that most shoes of a category are made on; none for clothes. */
const lastOfCategory = (id: string): Last | undefined => {
  const category = categoryById(Number(id));
  return (
    category &&
    PRODUCTS.find(
      product => product.group === 'shoes' && product.gender !== 3 && isInCategory(product, category),
    )?.scale.last
  );
};

const categoryRecord = (category: CategoryNode, { language }: RequestLocale) => ({
  id: category.id,
  name: categoryName(category, language),
  gender: category.gender,
  uuid: category.uuid,
  parentId: category.parentId || null,
});

const productDetails = (product: CatalogueProduct, { region, language }: RequestLocale, origin: string) => ({
  result: {
    id: product.id,
    shortDescription: product.name,
    description: describe(product.design.drawing, language),
    sku: product.sku,
    brand: product.brand,
    gender: product.gender,
    categories: product.categories,
    labels: labelsIn(language, product.labels),
    colors: product.colors,
    variants: offerRecords(product, region),
    preferedMerchant: { merchantId: SHOP },
  },
  sizes: product.sizes.map(({ offers, ...size }) => ({
    ...size,
    variants: offers.map(offer => ({
      ...priceRecord(region, offer),
      id: offer.variantId,
      merchantId: offer.merchantId,
      quantity: offer.quantity,
    })),
  })),
  price: { ...priceRecord(region, priceSpan(product)[0]), discountRate: product.discount },
  imageGroups: [...new Set(product.images.map(({ order }) => order))].map(order => ({
    order,
    images: product.images
      .filter(image => image.order === order)
      .map(({ size, url }) => ({ size, url: origin + url })),
  })),
  slug: product.slug,
});
