import { BRAND_SETS } from '../data/sets.ts';
import { custom, image, list, target, value, type Component, type Say, type Target } from './components.ts';

const TILE_WIDTHS = [600];

const tile = (scene: string, title: string, to: Target): Component =>
  custom('mobileShopTile', {
    title: value(title),
    image: image(scene, title, TILE_WIDTHS),
    setOrCategoryOrCuratedSelection: custom('setOrCategoryOrCuratedSelection', target(to)),
  });

const section = (title: string, ...tiles: Component[]): Component =>
  custom('mobileShopTabColumnLayoutSection', { tabLabel: value(title), mobileShopTiles: list(...tiles) });

const row = (label: string, to: Target): Component => custom('setOrCategory', target(to), { name: label });

const group = (label: string, ...rows: Component[]): Component =>
  custom('mobileProductSetGroup', { groupLabel: value(label), setsOrCategories: list(...rows) });

export const shopComponents = (say: Say): Component[] => [
  custom('mobileShopTabColumnListLayout', {
    routeName: value('FeaturedCategories'),
    tabLabel: value(say('Featured', '精选')),
    mobileShopTabColumnLayoutSection: list(
      section(
        say('The Big Names', '热门品牌'),
        tile('tile-jordan', 'Jordan', { category: 139499 }),
        tile('tile-nike', 'Nike', { category: 139522 }),
        tile('tile-yeezy', 'Yeezy', { category: 139515 }),
        tile('tile-mirelka', 'Mirelka', { category: 139618 }),
      ),
      section(
        say('Sneakers by Style', '按款式选鞋'),
        tile('tile-court', say('Court', '球场鞋'), { slug: 'sneakers-court' }),
        tile('tile-runners', say('Runners', '跑鞋'), { set: 200106 }),
        tile('tile-slides', say('Slides', '拖鞋'), { set: 200108 }),
        tile('tile-boots', say('Boots', '靴子'), { category: 150106 }),
      ),
      section(
        say('Clothing', '服装'),
        tile('tile-tees', say('T-Shirts', 'T恤'), { category: 150221 }),
        tile('tile-hoodies', say('Hoodies', '卫衣'), { category: 150222 }),
        tile('tile-jackets', say('Jackets', '外套'), { category: 150223 }),
        tile('tile-pants', say('Pants', '裤装'), { category: 150224 }),
      ),
      section(
        say('Worth a Look', '值得一看'),
        tile('collection-court', say('Court Season', '球场季'), { collection: 'court-season' }),
        tile('collection-tones', say('Earth Tones', '大地色系'), { collection: 'earth-tones' }),
        tile('tile-accessories', say('Accessories', '配饰'), { set: 200109 }),
        tile('tile-kids', say('Kids', '儿童'), { category: 150400 }),
        tile('tile-sale', say('Sale', '优惠'), { set: 200102 }),
        tile('tile-adidas', 'Adidas', { category: 139557 }),
      ),
    ),
  }),
  custom('mobileShopTabSectionListLayout', {
    routeName: value('ShopByCategories'),
    tabLabel: value(say('Categories', '分类')),
    mobileProductSetGroups: list(
      group(
        say('Highlights', '亮点'),
        row(say('New Arrivals', '新品上架'), { set: 199909 }),
        row(say('Best Sellers', '热卖榜单'), { set: 200101 }),
        row(say('Sale', '优惠'), { set: 200102 }),
      ),
      group(
        say('Departments', '分区'),
        row(say('Men', '男士'), { category: 139497 }),
        row(say('Women', '女士'), { category: 150300 }),
        row(say('Kids', '儿童'), { category: 150400 }),
      ),
      group(
        say('Collections', '系列'),
        row(say('Sneakers', '球鞋'), { category: 150100 }),
        row(say('Streetwear', '街头服饰'), { category: 139581 }),
        row(say('Clothing', '服装'), { category: 135967 }),
        row(say('White Sneakers', '小白鞋'), { set: 200105 }),
        row(say('Hoodies and Sweats', '卫衣'), { slug: 'mirelka-hoodies-and-sweats' }),
      ),
    ),
  }),
  custom('mobileShopTabListLayout', {
    routeName: value('AllBrands'),
    tabLabel: value(say('All Brands', '全部品牌')),
    setsOrCategories: list(
      ...[
        ['Adidas', { category: 139557 }] as const,
        ['Jordan', { category: 139499 }] as const,
        ['Mirelka', { category: 139618 }] as const,
        ['Nike', { category: 139522 }] as const,
        ['Yeezy', { category: 139515 }] as const,
        ...BRAND_SETS.map(({ id, name }) => [name, { set: id }] as const),
      ]
        .toSorted(([a], [b]) => a.localeCompare(b))
        .map(([name, to]) => row(name, to)),
    ),
  }),
];
