import type { CatalogueProduct } from '../data/products.ts';

/** Words in lower case without accents; signs part them, but for the point in "2.0". */
export const wordsOf = (text: string): string[] =>
  text
    .normalize('NFKD')
    .replace(/\p{Mark}/gu, '')
    .toLowerCase()
    .match(/[\p{Letter}\p{Number}]+(?:\.\d+)?/gu) ?? [];

const GROUP_WORDS = {
  shoes: 'shoe shoes sneaker sneakers trainers footwear 球鞋 鞋',
  clothing: 'clothing clothes apparel wear 服装',
  accessories: 'accessory accessories 配饰',
};

const SHELF_WORDS: Record<CatalogueProduct['shelf'], string> = {
  low: 'low tops',
  high: 'high mid tops',
  running: 'runner runners running',
  boots: 'boot boots',
  slides: 'slide slides sandals clog clogs 拖鞋',
  tees: 'tee tees t-shirt tshirt tshirts shirts top T恤',
  hoodies: 'hoodie hoodies sweatshirt sweatshirts sweater sweats 卫衣',
  jackets: 'jacket jackets coat puffer 外套',
  bottoms: 'trousers pants joggers sweatpants bottoms 裤子',
  shorts: 'shorts bottoms 短裤',
  headwear: 'cap caps hat hats beanie beanies headwear 帽子',
  bags: 'bag bags backpack 包',
  socks: 'sock socks 袜子',
  extras: 'gift gifts',
};

const GENDER_WORDS = ['women womens woman 女士', 'men mens man 男士', 'unisex', 'kids kid children 儿童'];

const index = new WeakMap<CatalogueProduct, ReadonlySet<string>>();

/** Every word that finds the product. */
const searchWords = (product: CatalogueProduct): ReadonlySet<string> => {
  const known = index.get(product);
  if (known) return known;
  const { name, brand, categories, colors, group, shelf, gender, sku } = product;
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
 * hardly any has all of three words or more, those that have some of them count too.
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
  const least = typed.length < 3 ? typed.length : Math.ceil(typed.length / 3);
  let needed = typed.length;
  while (needed > least && scored.filter(({ score }) => score >= needed).length < ENOUGH) needed -= 1;
  return scored
    .filter(({ score }) => score >= needed)
    .toSorted((a, b) => b.score - a.score || b.named - a.named)
    .map(({ product }) => product);
};
