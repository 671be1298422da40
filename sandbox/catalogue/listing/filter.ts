import type { ProductGender, Region } from '../../types.ts';
import { BRANDS } from '../data/brands.ts';
import { CATEGORIES, categoryById, pathOf } from '../data/categories.ts';
import type { CatalogueProduct } from '../data/products.ts';
import { matchingText } from '../search/text.ts';
import { availableSizes, isForGender, isInCategory } from './membership.ts';
import { lowestPriceIn } from './prices.ts';

type Test = (product: CatalogueProduct) => boolean;

/** Several values of one parameter come joined by a bar: any of them will do. */
export const valuesOf = (query: URLSearchParams, name: string): string[] =>
  query.getAll(name).flatMap(value =>
    value
      .split('|')
      .map(part => part.trim())
      .filter(Boolean),
  );

/** Each parameter that narrows a listing, with the test that one of its values makes. */
const TESTS: Record<string, (value: string, region: Region, query: URLSearchParams) => Test> = {
  productid: value => product => String(product.id) === value,
  categories: value => {
    const category = categoryById(Number(value));
    return product => category !== undefined && isInCategory(product, category);
  },
  brands: value => product => String(product.brand.id) === value,
  colors: value => product => String(product.colorValue) === value,
  sizes: value => product => availableSizes(product).has(value),
  price: (value, region) => {
    const [from, until] = value.split('-');
    return product => {
      const price = lowestPriceIn(region, product);
      return price >= Number(from) && price <= Number(until || Infinity);
    };
  },
  gender: (value, _region, query) => {
    const gender = Number(value) as ProductGender;
    // Along with a size it names the scale that the size was read in, and children's sizes are in both.
    const withChildren = query.has('sizes');
    return product => isForGender(product, gender) || (withChildren && product.gender === 3);
  },
};

/**
 * In sets, each chosen size brings its top category along. That must not widen the list again when a category
 * within it is chosen too.
 */
const chosenCategories = (query: URLSearchParams): string[] => {
  const chosen = valuesOf(query, 'categories');
  if (!query.has('sizes')) return chosen;
  const above = chosen.flatMap(id => pathOf(Number(id)).slice(0, -1)).map(({ id }) => String(id));
  return chosen.filter(id => !above.includes(id));
};

export const filterProducts = (
  products: readonly CatalogueProduct[],
  query: URLSearchParams,
  region: Region,
): CatalogueProduct[] => {
  const tests = Object.entries(TESTS).flatMap(([name, test]) => {
    const values = name === 'categories' ? chosenCategories(query) : valuesOf(query, name);
    const alternatives = values.map(value => test(value, region, query));
    return alternatives.length > 0 ? [alternatives] : [];
  });
  const narrowed = products.filter(product =>
    tests.every(alternatives => alternatives.some(test => test(product))),
  );
  const text = query.get('query')?.trim();
  return text ? matchingText(narrowed, text) : narrowed;
};

const GENDER_SLUGS: Record<string, ProductGender> = { women: 0, men: 1, unisex: 2, kids: 3 };

export const genderSlug = (gender: ProductGender): string =>
  Object.keys(GENDER_SLUGS).find(slug => GENDER_SLUGS[slug] === gender)!;

/** A piece of a listing's path as the parameter that it stands for: a gender, a brand or a category. */
export const parameterOfSlug = (slug: string): [name: string, value: string] | undefined => {
  if (Object.hasOwn(GENDER_SLUGS, slug)) return ['gender', String(GENDER_SLUGS[slug])];
  const brand = Object.values(BRANDS).find(candidate => candidate.slug === slug);
  if (brand) return ['brands', String(brand.id)];
  const category = CATEGORIES.find(candidate => candidate.slug === slug);
  return category && ['categories', String(category.id)];
};
