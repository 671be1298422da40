import { BRANDS } from '../data/brands.ts';
import { CATEGORIES, pathOf, type CategoryNode } from '../data/categories.ts';
import { COLOR_FAMILIES, type FamilyName } from '../data/colors.ts';
import { genderSlug } from '../listing/filter.ts';
import { COLOR_WORDS, GENDER_WORDS, wordsOf } from './text.ts';

/** What an intent calls the kinds of things that a search can mean. */
export const KIND = { product: 0, brand: 1, category: 2, gender: 3, price: 7, color: 8, text: 10 } as const;

/** A few words that together mean one thing of the catalogue. */
export interface Phrase {
  words: readonly string[];
  kind: (typeof KIND)[keyof typeof KIND];
  value: string;
  slug: string;
}

const phrases = (kind: Phrase['kind'], value: string, slug: string, ...texts: string[]): Phrase[] =>
  texts.map(text => ({ words: wordsOf(text), kind, value, slug }));

/** "Air Jordan 1" is also found as "Jordan 1", "Nike Shoes" as "Nike". */
const shorterNames = (name: string): string[] => {
  const short = name.replace(/^Air | Shoes$/g, '');
  return short === name ? [name] : [name, short];
};

/** Makers whose categories are named after their shoes. Other names, such as "T-Shirts", mean those of all. */
const SHOE_MAKERS = [139499, 139522, 139515, 139557];
const LABELS = [139618, 139581];

const isNameOfItsOwn = ({ id }: CategoryNode): boolean =>
  LABELS.includes(id) || SHOE_MAKERS.includes(pathOf(id)[0]!.id);

const categoryPhrases = ({ id, name, slug, depth }: CategoryNode): Phrase[] =>
  phrases(KIND.category, String(id), slug, ...shorterNames(name)).filter(
    ({ words }) => depth === 1 || words.length > 1,
  );

/** Where two phrases fit equally well, the earlier one is meant. */
export const PHRASES: readonly Phrase[] = [
  ...CATEGORIES.filter(isNameOfItsOwn).flatMap(categoryPhrases),
  ...Object.values(BRANDS).flatMap(({ id, name, slug }) => phrases(KIND.brand, String(id), slug, name)),
  ...phrases(KIND.brand, String(BRANDS.nikeOffWhite.id), BRANDS.nikeOffWhite.slug, 'Off-White'),
  ...([0, 1, 3] as const).flatMap(gender =>
    phrases(KIND.gender, String(gender), genderSlug(gender), ...GENDER_WORDS[gender].split(' ')),
  ),
  ...COLOR_FAMILIES.flatMap(({ name, value }) =>
    phrases(KIND.color, String(value), '', ...COLOR_WORDS[name as FamilyName].split(' ')),
  ),
];
