import { doGetCategoriesTopSuccess } from '@/catalog/categories/slice';
import { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup, FacetValueRecord, ListingPage } from '@/catalog/requests/listings';
import { makeEntry } from '@/catalog/testing/products';

/** Lists as the platform returns them. A test gives only what it is about. */

const group = (
  type: FilterType,
  key: string,
  values: FacetValueRecord[],
  more?: Partial<FacetGroup>,
): FacetGroup => ({
  type,
  key,
  description: FilterType[type]!,
  values: [values],
  dynamic: 0,
  deep: 0,
  ...more,
});

export const SNEAKERS = 139499;
export const SHOES = 1501;

const size = (value: number, description: string, groupsOn: number): FacetValueRecord => ({
  value,
  description,
  groupsOn,
  slug: `top-${groupsOn}`,
});
const category = (value: number, description: string, parentId = 0): FacetValueRecord => ({
  value,
  description,
  parentId,
});

export const FACET_GROUPS: FacetGroup[] = [
  group(FilterType.Brands, 'brands', [{ value: 18, description: 'Fjellmark' }]),
  group(FilterType.Price, 'price', [{ value: 40, valueUpperBound: 7200 }]),
  group(
    FilterType['Sizes By Category'],
    'sizesbycategory',
    [size(21, '41', SNEAKERS), size(22, '42', SNEAKERS)],
    {
      dynamic: SNEAKERS,
    },
  ),
  group(FilterType.Colors, 'colors', [
    { value: 1, description: 'BLACK' },
    { value: 7, description: 'BLUE' },
    { value: 99, description: '' },
  ]),
  group(FilterType['Sizes By Category'], 'sizesbycategory', [size(21, '39', SHOES)], { dynamic: SHOES }),
  group(FilterType['Sizes By Category'], 'sizesbycategory', [size(1, 'S', 5)], { dynamic: 5 }),
  group(FilterType.Sizes, 'sizes', [size(21, '41', 0)]),
  group(
    FilterType.Categories,
    'categories',
    [category(300, 'Empty'), category(SNEAKERS, 'Sneakers'), category(SHOES, 'Shoes')],
    {
      deep: 1,
    },
  ),
  group(
    FilterType.Categories,
    'categories',
    [category(11, 'Line 11', SNEAKERS), category(2, 'Line 2', SNEAKERS), category(40, 'Boots', SHOES)],
    { deep: 2 },
  ),
  group(FilterType.Categories, 'categories', [category(41, 'Winter Boots', 40)], { deep: 3 }),
];

type PageOptions = Partial<ListingPage> & {
  ids?: number[];
  number?: number;
  totalPages?: number;
  totalItems?: number;
};

export const makePage = ({
  ids = [1, 2, 3],
  number = 1,
  totalPages = 1,
  totalItems = ids.length,
  ...page
}: PageOptions = {}): ListingPage => ({
  products: {
    entries: ids.map(id => makeEntry({ id, shortDescription: `Shoe ${id}` })),
    number,
    totalPages,
    totalItems,
  },
  facetGroups: FACET_GROUPS,
  ...page,
});

const topCategory = (id: number, name: string) => ({ id, name, gender: 1, uuid: String(id) });

export const TOP_CATEGORIES = [topCategory(SNEAKERS, 'Sneakers'), topCategory(SHOES, 'Shoes')];

/** Sizes are offered for these only. */
export const knowTopCategories = () => doGetCategoriesTopSuccess(TOP_CATEGORIES);
