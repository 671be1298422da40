import { PRODUCTS, type CatalogueProduct } from '../data/products.ts';
import { isEnumeration, wordsOf } from './text.ts';
import { KIND, PHRASES, type Phrase } from './vocabulary.ts';

const LISTING = 0;
const PRODUCT = 1;

interface Resource {
  typeFilter: number;
  values: { value: string; slug: string }[];
}

export interface Intent {
  typeRequest: number;
  resources: Resource[];
}

const resource = (typeFilter: number, value: string, slug = ''): Resource => ({
  typeFilter,
  values: [{ value, slug }],
});

/** What a shopper means by a search: one product, or a list that is narrowed by what the words name. */
export const intentOf = (searchTerms: string): Intent => {
  const product = productMeant(searchTerms);
  if (product)
    return { typeRequest: PRODUCT, resources: [resource(KIND.product, String(product.id), product.slug)] };

  // A product's nickname comes in quotes. Without the whole name before it, it would narrow the list to nothing. So would
  // a size, which only the filter knows.
  const plain = searchTerms.replace(/["“”].*$|\bsize \d+(\.5)?/gis, '').trim() || searchTerms;
  const { price, text } = takePrice(plain);
  const resources: Resource[] = price ? [resource(KIND.price, price)] : [];
  let words = wordsOf(text);
  for (let phrase = bestPhrase(words, resources); phrase; phrase = bestPhrase(words, resources)) {
    const { kind, value, slug, words: taken } = phrase;
    resources.push(resource(kind, value, slug));
    words = words.filter(word => !taken.includes(word));
  }
  const joint = isEnumeration(text) ? ' and ' : ' ';
  if (words.length > 0) resources.push(resource(KIND.text, words.join(joint)));
  return { typeRequest: LISTING, resources };
};

/**
 * The full name with its nickname, in any order and case, or the number of the product or its maker. Names of
 * up to three words may as well be the beginning of a longer one.
 */
const productMeant = (searchTerms: string): CatalogueProduct | undefined => {
  const wanted = searchTerms.trim().toLowerCase();
  const words = new Set(wordsOf(searchTerms));
  if (words.size === 0) return undefined;
  return PRODUCTS.find(({ id, sku, name }) => {
    if (String(id) === wanted || sku.toLowerCase() === wanted) return true;
    const own = new Set(wordsOf(name));
    return own.size > 3 && own.size === words.size && [...own].every(word => words.has(word));
  });
};

/** The phrase that explains most of the words. */
const bestPhrase = (words: readonly string[], resources: readonly Resource[]): Phrase | undefined =>
  PHRASES.filter(
    ({ kind, words: own }) =>
      own.every(word => words.includes(word)) && !resources.some(({ typeFilter }) => typeFilter === kind),
  ).toSorted((a, b) => b.words.length - a.words.length)[0];

/** "under 100", "over 200" and "100-250" are prices. */
const takePrice = (text: string): { price?: string; text: string } => {
  const match = /\b(?:(under|below|over|above)\s*\$?\s*(\d{2,5})|\$?(\d{2,5})\s*-\s*\$?(\d{2,5}))\b/i.exec(
    text,
  );
  if (!match) return { text };
  const [phrase, word = '', limit, from, until] = match;
  const price = limit ? (/under|below/i.test(word) ? `0-${limit}` : `${limit}-99999`) : `${from}-${until}`;
  return { price, text: text.replace(phrase, ' ') };
};
