import { CATEGORIES } from '../data/categories.ts';
import type { FamilyName } from '../data/colors.ts';
import type { CatalogueProduct } from '../data/products.ts';
import { PRODUCT_SETS } from '../data/sets.ts';
import { isInCategory } from '../listing/membership.ts';

const GROUP_WORDS = {
  shoes: 'shoe shoes sneaker sneakers trainers footwear 运动鞋 球鞋 鞋子 鞋',
  clothing: 'clothing clothes apparel wear 衣服 装',
  accessories: 'accessory accessories',
};

const SHELF_WORDS: Record<CatalogueProduct['shelf'], string> = {
  low: 'low tops 低帮 板鞋',
  high: 'high mid tops 高帮',
  running: 'runner runners running 跑步鞋',
  boots: 'boot boots 靴',
  slides: 'slide slides sandals clog clogs 凉鞋',
  tees: 'tee tees t-shirt tshirt tshirts shirts top 短袖 上衣',
  hoodies: 'hoodie hoodies sweatshirt sweatshirts sweater sweats 连帽衫 毛衣 上衣',
  jackets: 'jacket jackets coat puffer 夹克 羽绒服',
  bottoms: 'trousers pants joggers sweatpants bottoms 长裤 裤子 裤',
  shorts: 'shorts bottoms 短裤 裤子 裤',
  headwear: 'cap caps hat hats beanie beanies headwear 帽',
  bags: 'bag bags backpack 背包 包',
  socks: 'sock socks 袜',
  extras: 'gift gifts 礼物',
};

const SALE_WORDS = 'sale 优惠 打折 折扣 特价';

/** By the number of the gender. */
export const GENDER_WORDS = [
  'women womens woman ladies 女士 女',
  'men mens man 男士 男',
  'unisex',
  'kids kid children boys girls 儿童 童',
] as const;

export const COLOR_WORDS: Record<FamilyName, string> = {
  BLACK: 'black 黑色 黑',
  WHITE: 'white 白色 白',
  GREY: 'grey gray 灰色',
  NEUTRALS: 'beige cream neutrals 米色',
  BROWN: 'brown 棕色',
  GREEN: 'green 绿色',
  BLUE: 'blue navy 蓝色',
  RED: 'red burgundy 红色',
  PINK: 'pink 粉色',
  YELLOW: 'yellow 黄色',
  METALLIC: 'metallic',
  MULTICOLOUR: 'multicolour multicolor colourful 彩色',
  GOLD: 'gold 金色',
  SILVER: 'silver 银色',
  PURPLE: 'purple lilac 紫色',
  ORANGE: 'orange 橙色',
};

const MAKERS: Partial<Record<string, string>> = {
  耐克: 'nike',
  乔丹: 'jordan',
  阿迪达斯: 'adidas',
  阿迪: 'adidas',
  椰子: 'yeezy',
};

/** The longest first, because some contain others. */
const CHINESE_WORDS = [
  ...Object.values({ ...GROUP_WORDS, ...SHELF_WORDS, ...COLOR_WORDS }),
  ...GENDER_WORDS,
  SALE_WORDS,
  ...Object.keys(MAKERS),
  ...[...CATEGORIES, ...PRODUCT_SETS].map(({ chineseName }) => chineseName.toLowerCase()),
]
  .flatMap(words => words.split(' '))
  .filter(word => /\p{Script=Han}/u.test(word))
  .sort((a, b) => b.length - a.length);

const WORDS = new RegExp(
  `${CHINESE_WORDS.join('|')}|[[\\p{Letter}\\p{Number}]--\\p{Script=Han}]+(?:\\.\\d+)?`,
  'gv',
);

const FILLERS = ['a', 'and', 'for', 'in', 'of', 'on', 'the', 'with'];

/**
 * Words in lower case without accents; signs part them, but for the point in "2.0". Those that only join others don't
 * count. Chinese has no blanks: of its text the known words count, and a text without any is one word.
 */
export const wordsOf = (text: string): string[] => {
  const plain = text
    .normalize('NFKD')
    .replace(/\p{Mark}/gu, '')
    .toLowerCase();
  const words: string[] = plain.match(WORDS) ?? plain.match(/\p{Letter}+/gu) ?? [];
  const telling = words.filter(word => !FILLERS.includes(word));
  return (telling.length > 0 ? telling : words).map(word => MAKERS[word] ?? word);
};

/** Whoever types "pants and shorts" looks for both, but nothing is both. */
export const isEnumeration = (text: string): boolean => /\band\b/i.test(text);

const index = new WeakMap<CatalogueProduct, ReadonlySet<string>>();

/** Every word that finds the product. */
const searchWords = (product: CatalogueProduct): ReadonlySet<string> => {
  const known = index.get(product);
  if (known) return known;
  const { name, brand, categories, colors, group, shelf, gender, sku, discount } = product;
  const words = new Set(
    wordsOf(
      [
        name,
        brand.name,
        ...categories.map(category => category.name),
        ...colors.map(({ color }) => color.name),
        GROUP_WORDS[group],
        SHELF_WORDS[shelf],
        GENDER_WORDS[gender],
        discount > 0 ? SALE_WORDS : '',
        ...CATEGORIES.filter(category => isInCategory(product, category)).map(
          ({ chineseName }) => chineseName,
        ),
        ...PRODUCT_SETS.filter(set => set.products.includes(product)).map(({ chineseName }) => chineseName),
        sku,
      ].join(' '),
    ),
  );
  index.set(product, words);
  return words;
};

/** Whether one word can be made of the other with so few changes that it was probably meant. */
export const isNearly = (typed: string, word: string): boolean => {
  if (word.startsWith(typed)) return true;
  const allowed = typed.length >= 7 ? 2 : typed.length >= 4 && !/\d/.test(typed) ? 1 : 0;
  if (allowed === 0 || Math.abs(typed.length - word.length) > allowed) return false;
  let row = Array.from({ length: word.length + 1 }, (_, column) => column);
  for (const [line, sign] of [...typed].entries()) {
    const next = [line + 1];
    for (let column = 1; column <= word.length; column += 1) {
      const change = row[column - 1]! + (word[column - 1] === sign ? 0 : 1);
      next.push(Math.min(change, row[column]! + 1, next[column - 1]! + 1));
    }
    row = next;
  }
  return row.at(-1)! <= allowed;
};

/** More words than this say nothing new. */
const LONGEST_QUERY = 12;

/** Fewer results than this are worth a less exact search. */
const ENOUGH = 4;

/** Slips of the pen count only in a word that nothing has as it was typed: a "shirt" is no "shift". */
const testOf = (products: readonly CatalogueProduct[], typed: string) => {
  const isKnown = products.some(product => searchWords(product).has(typed));
  return (product: CatalogueProduct): boolean =>
    isKnown ? searchWords(product).has(typed) : [...searchWords(product)].some(word => isNearly(typed, word));
};

/**
 * The products that a text means, best first: a "cap" by name stands before what lies on the same shelf. When
 * hardly any has all of three words or more, or of an enumeration, those that have some of them count too.
 */
export const matchingText = (products: readonly CatalogueProduct[], text: string): CatalogueProduct[] => {
  const typed = [...new Set(wordsOf(text))].slice(0, LONGEST_QUERY);
  if (typed.length === 0) return [];
  const tests = typed.map(word => testOf(products, word));
  const scored = products.map(product => {
    const name = wordsOf(product.name);
    return {
      product,
      score: tests.filter(test => test(product)).length,
      named: typed.filter(word => name.includes(word)).length,
    };
  });
  const mustHaveAll = typed.length < 3 && !isEnumeration(text);
  const least = mustHaveAll ? typed.length : Math.ceil(typed.length / 3);
  let needed = typed.length;
  while (needed > least && scored.filter(({ score }) => score >= needed).length < ENOUGH) needed -= 1;
  return scored
    .filter(({ score }) => score >= needed)
    .toSorted((a, b) => b.score - a.score || b.named - a.named)
    .map(({ product }) => product);
};
