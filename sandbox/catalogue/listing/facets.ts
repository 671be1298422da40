import type { RequestLocale } from '../../router.ts';
import type { Language, Region } from '../../types.ts';
import { CATEGORIES, categoryName, pathOf, TOP_CATEGORIES, type CategoryNode } from '../data/categories.ts';
import { COLOR_FAMILIES } from '../data/colors.ts';
import type { CatalogueProduct } from '../data/products.ts';
import { filterLabel, SIZE_SCALES } from '../data/sizes.ts';
import { availableSizes, isInCategory } from './membership.ts';
import { lowestPriceIn } from './prices.ts';

interface FacetValue {
  value: number;
  valueUpperBound: number;
  description: string | null;
  slug: string | null;
  url: string;
  parentId: number;
  _isDisabled: boolean;
  _isActive: boolean;
  groupsOn: number;
  count: number;
}

interface FacetGroup {
  deep: number;
  description: string;
  type: number;
  values: FacetValue[][];
  order: number;
  key: string;
  format: string;
  _clearUrl: null;
  _isClearHidden: boolean;
  _isClosed: boolean;
  dynamic: number;
}

const value = (id: number, count: number, more: Partial<FacetValue>): FacetValue => ({
  value: id,
  valueUpperBound: 0,
  description: null,
  slug: null,
  url: '',
  parentId: 0,
  _isDisabled: false,
  _isActive: false,
  groupsOn: 0,
  count,
  ...more,
});

const KINDS = {
  brands: { description: 'Brands', type: 0, order: 0, format: 'autocomplete' },
  price: { description: 'Price', type: 10, order: 1, format: 'range' },
  sizesbycategory: { description: 'SizesByCategory', type: 24, order: 2, format: 'multiple' },
  colors: { description: 'Colors', type: 11, order: 3, format: 'multiple' },
  sizes: { description: 'Sizes', type: 9, order: 4, format: 'multiple' },
  categories: { description: 'Categories', type: 6, order: 5, format: 'hierarchical' },
};

/** Those that shoppers read. */
const CHINESE_DESCRIPTIONS: Partial<Record<string, string>> = { price: '价格', colors: '颜色' };

/** A group without values would be an empty filter: there is none then. */
const group = (
  key: keyof typeof KINDS,
  values: FacetValue[],
  place: { deep?: number; dynamic?: number } = {},
): FacetGroup[] =>
  values.length === 0
    ? []
    : [
        {
          deep: 0,
          values: [values],
          key,
          _clearUrl: null,
          _isClearHidden: false,
          _isClosed: false,
          dynamic: 0,
          ...KINDS[key],
          ...place,
        },
      ];

/** Everything that the products of a listing can be narrowed by. */
export const facetGroups = (
  products: readonly CatalogueProduct[],
  { region, language }: Pick<RequestLocale, 'region' | 'language'>,
  openedFor: CategoryNode | undefined,
): FacetGroup[] =>
  products.length === 0
    ? []
    : [
        ...group('brands', brandValues(products)),
        ...group('price', [priceValue(products, region)]),
        ...TOP_CATEGORIES.map(category => ({
          category,
          held: products.filter(product => isInCategory(product, category)),
        }))
          .sort((a, b) => b.held.length - a.held.length)
          .flatMap(({ category: { id, slug }, held }) =>
            group('sizesbycategory', sizeValues(held, { slug, groupsOn: id }), { dynamic: id }),
          ),
        ...group('colors', colorValues(products)),
        ...group('sizes', sizeValues(products, {})),
        ...[1, 2, 3].flatMap(deep => {
          const level = offeredCategories(openedFor).filter(({ depth }) => depth === deep);
          return group('categories', categoryValues(products, level, language), { deep });
        }),
      ].map(facet => ({
        ...facet,
        description: (language === 'zh-CN' && CHINESE_DESCRIPTIONS[facet.key]) || facet.description,
      }));

const brandValues = (products: readonly CatalogueProduct[]): FacetValue[] => {
  const brands = new Map(products.map(({ brand }) => [brand.id, brand]));
  return [...brands.values()]
    .sort((a, b) => a.name.localeCompare(b.name, 'en', { sensitivity: 'base' }))
    .map(({ id, name, slug }) =>
      value(id, products.filter(({ brand }) => brand.id === id).length, {
        description: name,
        slug,
        url: slug,
      }),
    );
};

/** By the price that the filter goes by, which is that of the cheapest size. */
const priceValue = (products: readonly CatalogueProduct[], region: Region): FacetValue => {
  const prices = products.map(product => lowestPriceIn(region, product));
  const lowest = Math.min(...prices);
  return value(lowest, 0, { valueUpperBound: Math.max(...prices), url: `?price=${lowest}` });
};

const colorValues = (products: readonly CatalogueProduct[]): FacetValue[] =>
  COLOR_FAMILIES.flatMap(({ value: id, name }) => {
    const count = products.filter(({ colorValue }) => colorValue === id).length;
    return count > 0 ? [value(id, count, { description: name, url: `?colors=${id}` })] : [];
  });

const isForChildren = (position: number): boolean => SIZE_SCALES.kids.positions.includes(position);

/** Children's sizes stand after the others: most who look for shoes look for their own. */
const sizeValues = (
  products: readonly CatalogueProduct[],
  { slug = null, groupsOn = 0 }: Partial<Pick<FacetValue, 'slug' | 'groupsOn'>>,
): FacetValue[] => {
  const found = new Map<number, FacetValue>();
  for (const product of products) {
    for (const position of [...availableSizes(product)].map(Number)) {
      const size =
        found.get(position) ??
        value(position, 0, {
          description: filterLabel(product.scale, position),
          slug,
          groupsOn,
          url: `${slug ?? ''}?sizes=${position}`,
        });
      found.set(position, { ...size, count: size.count + 1 });
    }
  }
  return [...found.values()].toSorted(
    (a, b) => Number(isForChildren(a.value)) - Number(isForChildren(b.value)) || a.value - b.value,
  );
};

/**
 * Makers' categories, since departments gather by what the other filters offer. A list that was opened for a
 * department offers its shelves instead: a chosen category takes the place of the list's own, and the women's
 * shoes must not turn into everybody's.
 */
const offeredCategories = (openedFor: CategoryNode | undefined): readonly CategoryNode[] =>
  openedFor?.department
    ? CATEGORIES.filter(({ id }) => topOf(id) === topOf(openedFor.id))
    : CATEGORIES.filter(({ department }) => !department);

const topOf = (id: number): number | undefined => pathOf(id)[0]?.id;

const categoryValues = (
  products: readonly CatalogueProduct[],
  categories: readonly CategoryNode[],
  language: Language,
): FacetValue[] =>
  categories.flatMap(category => {
    const count = products.filter(product => isInCategory(product, category)).length;
    const { id, slug, parentId } = category;
    return count > 0
      ? [value(id, count, { description: categoryName(category, language), slug, url: slug, parentId })]
      : [];
  });
