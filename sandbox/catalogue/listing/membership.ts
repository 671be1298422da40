import type { ProductGender } from '../../types.ts';
import type { CategoryNode } from '../data/categories.ts';
import type { CatalogueProduct } from '../data/products.ts';

export const isInCategory = (product: CatalogueProduct, { id, department }: CategoryNode): boolean => {
  if (!department) return product.categories.some(category => category.id === id);
  const { genders, groups, shelves, within } = department;
  return (
    genders.includes(product.gender) &&
    (!groups || groups.includes(product.group)) &&
    (!shelves || shelves.includes(product.shelf)) &&
    (!within || product.categories.some(category => category.id === within))
  );
};

/** What is made for everybody suits men and women alike. */
export const isForGender = (product: CatalogueProduct, gender: ProductGender): boolean =>
  product.gender === gender || (product.gender === 2 && (gender === 0 || gender === 1));

const sizesInStock = new WeakMap<CatalogueProduct, ReadonlySet<string>>();

/** The sizes that can be bought from some merchant. */
export const availableSizes = (product: CatalogueProduct): ReadonlySet<string> => {
  const known = sizesInStock.get(product);
  if (known) return known;
  const available = new Set(
    product.sizes
      .filter(({ offers }) => offers.some(({ quantity }) => quantity > 0))
      .map(({ sizeId }) => sizeId),
  );
  sizesInStock.set(product, available);
  return available;
};
