import { uuidOf } from '../../ids.ts';
import type { Language, ProductGender } from '../../types.ts';

export interface CategoryNode {
  id: number;
  name: string;
  chineseName: string;
  /** 0 at the top. */
  parentId: number;
  /** 1 at the top. */
  depth: number;
  slug: string;
  uuid: string;
  gender: number;
  /**
   * A department gathers products by what they are, such as all men's shoes. Products don't list it among
   * their categories and filters don't offer it.
   */
  department?: Department;
}

interface Department {
  genders: readonly ProductGender[];
  groups?: readonly ProductGroup[];
  shelves?: readonly Shelf[];
  /** Only what also lies in this category. */
  within?: number;
}

export type ProductGroup = 'shoes' | 'clothing' | 'accessories';

export type Shelf =
  | 'low'
  | 'high'
  | 'running'
  | 'boots'
  | 'slides'
  | 'tees'
  | 'hoodies'
  | 'jackets'
  | 'bottoms'
  | 'shorts'
  | 'headwear'
  | 'bags'
  | 'socks'
  | 'extras';

type Entry = readonly [
  id: number,
  name: string,
  chineseName?: string,
  children?: readonly Entry[],
  department?: Department,
];

const MEN: readonly ProductGender[] = [1, 2];
const WOMEN: readonly ProductGender[] = [0, 2];
const KIDS: readonly ProductGender[] = [3];

const shelves = (firstId: number, genders: readonly ProductGender[]): Entry[] => {
  const shelf = (id: number, name: string, chineseName: string, ...on: Shelf[]): Entry => [
    firstId + id,
    name,
    chineseName,
    [],
    { genders, shelves: on },
  ];
  return [
    [
      firstId + 10,
      'Clothing',
      '服装',
      [
        shelf(11, 'T-Shirts', 'T恤', 'tees'),
        shelf(12, 'Hoodies and Sweatshirts', '卫衣', 'hoodies'),
        shelf(13, 'Jackets', '外套', 'jackets'),
        shelf(14, 'Pants and Shorts', '裤装', 'bottoms', 'shorts'),
      ],
      { genders, groups: ['clothing'] },
    ],
    [
      firstId + 20,
      'Accessories',
      '配饰',
      [
        shelf(21, 'Caps and Beanies', '帽子', 'headwear'),
        shelf(22, 'Bags', '包袋', 'bags'),
        shelf(23, 'Socks', '袜子', 'socks'),
      ],
      { genders, groups: ['accessories'] },
    ],
  ];
};

const shoeShelves = (firstId: number, genders: readonly ProductGender[]): Entry[] =>
  (
    [
      [1, 'Low Tops', '低帮鞋', 'low'],
      [2, 'High Tops', '高帮鞋', 'high'],
      [3, 'Runners', '跑鞋', 'running'],
      [4, 'Slides and Clogs', '拖鞋', 'slides'],
      [5, 'Boots', '靴子', 'boots'],
    ] as const
  ).map(([id, name, chineseName, shelf]) => [
    firstId + id,
    name,
    chineseName,
    [],
    { genders, shelves: [shelf] },
  ]);

const TREE: readonly Entry[] = [
  [
    139497,
    'Men',
    '男士',
    [
      [139498, 'Shoes', '鞋履', shoeShelves(150200, MEN), { genders: MEN, groups: ['shoes'] }],
      ...shelves(150210, MEN),
    ],
    { genders: MEN },
  ],
  [
    150300,
    'Women',
    '女士',
    [
      [150301, 'Shoes', '鞋履', shoeShelves(150301, WOMEN), { genders: WOMEN, groups: ['shoes'] }],
      ...shelves(150310, WOMEN),
    ],
    { genders: WOMEN },
  ],
  [
    150400,
    'Kids',
    '儿童',
    [
      [150401, 'Shoes', '鞋履', [], { genders: KIDS, groups: ['shoes'] }],
      [150402, 'Clothing', '服装', [], { genders: KIDS, groups: ['clothing'] }],
    ],
    { genders: KIDS },
  ],
  [139557, 'Adidas Shoes', 'Adidas 球鞋', [[139564, 'Yeezy']]],
  [
    139499,
    'Jordan Shoes',
    'Jordan 球鞋',
    [
      [139510, 'Air Jordan 11'],
      [139511, 'Air Jordan 12'],
      [139513, 'Air Jordan 14'],
      [139500, 'Air Jordan 1'],
      [139501, 'Air Jordan 2'],
      [139502, 'Air Jordan 3'],
      [139503, 'Air Jordan 4'],
      [139504, 'Air Jordan 5'],
      [139505, 'Air Jordan 6'],
    ],
  ],
  [
    139522,
    'Nike Shoes',
    'Nike 球鞋',
    [
      [
        139523,
        'Nike Lifestyle',
        'Nike 休闲',
        [
          [139524, 'Air Force 1'],
          [139532, 'Dunk'],
          [139529, 'Nike Off-White'],
        ],
      ],
      [139551, 'Nike SB', 'Nike SB', [[139554, 'SB Dunk Low']]],
    ],
  ],
  [
    139618,
    'Mirelka',
    'Mirelka',
    [
      [139621, 'Bottoms', '裤装'],
      [139620, 'Hoodies and Sweats', '卫衣'],
      [150619, 'T-Shirts', 'T恤'],
      [150622, 'Outerwear', '外套'],
      [150623, 'Headwear and Bags', '帽子与包袋'],
      [141443, 'MIRELKA'],
    ],
  ],
  [
    139515,
    'Yeezy Shoes',
    'Yeezy 球鞋',
    [
      [
        139516,
        'Adidas Yeezy',
        'Adidas Yeezy',
        [
          [139520, 'Other Yeezy'],
          [139517, 'Yeezy 350'],
          [141444, 'Yeezy 380'],
          [139519, 'Yeezy 700'],
          [144575, 'Yeezy Foam Runners'],
        ],
      ],
    ],
  ],
  [
    150100,
    'Sneakers',
    '球鞋',
    [
      [150101, 'Court', '球场鞋'],
      [150102, 'High Tops', '高帮鞋'],
      [150103, 'Runners', '跑鞋'],
      [150104, 'Canvas', '帆布鞋'],
      [150105, 'Slides and Clogs', '拖鞋'],
      [150106, 'Boots', '靴子'],
    ],
  ],
  [
    139581,
    'Streetwear',
    '街头服饰',
    [
      [139582, 'Tops', '上装'],
      [139583, 'Outerwear', '外套'],
      [139584, 'Bottoms', '裤装'],
      [139585, 'Accessories', '配饰'],
      [139586, 'Sneakers', '球鞋'],
      [139624, 'Men', '男士', [], { genders: MEN, within: 139581 }],
      [139625, 'Women', '女士', [], { genders: WOMEN, within: 139581 }],
    ],
  ],
  [
    135967,
    'Clothing',
    '服装',
    [
      [136040, 'T-Shirts', 'T恤'],
      [136041, 'Sweatshirts', '卫衣'],
      [136042, 'Jackets', '外套'],
      [136043, 'Pants', '长裤'],
      [136045, 'Shorts', '短裤', [[136274, 'Short Shorts', '超短裤']]],
      [136048, 'Accessories', '配饰'],
    ],
  ],
];

/** The tops that name the size filters of a listing. */
const TOP_IDS = [139557, 139499, 139522, 139618, 139515, 150100, 139581, 135967];

const slugOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

const build = (entries: readonly Entry[], parent?: CategoryNode): CategoryNode[] =>
  entries.flatMap(([id, name, chineseName = name, children = [], department]) => {
    const node: CategoryNode = {
      id,
      name,
      chineseName,
      parentId: parent?.id ?? 0,
      depth: (parent?.depth ?? 0) + 1,
      slug: [...(parent ? [department ? parent.slug : slugOf(parent.name)] : []), slugOf(name)].join('-'),
      uuid: uuidOf(`category ${id}`),
      gender: department?.genders[0] ?? parent?.gender ?? 1,
      ...(department && { department }),
    };
    return [node, ...build(children, node)];
  });

export const CATEGORIES: readonly CategoryNode[] = build(TREE);

const byId = new Map(CATEGORIES.map(category => [category.id, category]));

export const categoryById = (id: number): CategoryNode | undefined => byId.get(id);

export const TOP_CATEGORIES: readonly CategoryNode[] = TOP_IDS.map(id => byId.get(id)!);

/** From the top down to the category itself. */
export const pathOf = (id: number): CategoryNode[] => {
  const category = byId.get(id);
  return category ? [...pathOf(category.parentId), category] : [];
};

export const categoryName = (category: CategoryNode, language: Language): string =>
  language === 'zh-CN' ? category.chineseName : category.name;
