import { BRANDS } from '../data/brands.ts';
import { CATEGORIES } from '../data/categories.ts';
import { MODELS } from '../data/models.ts';
import { isNearly, wordsOf } from './text.ts';

const LONGEST_LIST = 8;

const unique = (texts: readonly string[]): string[] => [...new Set(texts)];

/** By the name of the model: who types "nike dunk" means a Dunk. */
const MODEL_BRANDS = new Map(MODELS.map(({ name, brand }) => [name, BRANDS[brand].name]));

/** What can be suggested, the broadest first. */
const SUGGESTIONS = unique([
  ...Object.values(BRANDS).map(({ name }) => name.replace('®', '')),
  ...CATEGORIES.filter(({ department }) => !department).map(({ name }) => name),
  ...MODELS.map(({ name }) => name),
  ...['Black', 'White', 'Grey', 'Green', 'Blue', 'Red', 'Pink'].flatMap(color => [
    `${color} Sneakers`,
    `${color} Hoodies`,
    `${color} Tees`,
  ]),
  ...['Mens', 'Womens', 'Kids'].flatMap(who => [`${who} Sneakers`, `${who} Clothing`]),
  'Sneakers Under 100',
]).map((suggestion, index) => ({
  suggestion,
  resourceId: index + 1,
  words: wordsOf(`${suggestion} ${MODEL_BRANDS.get(suggestion) ?? ''}`),
}));

export interface Suggestion {
  suggestion: string;
  resourceId: number;
}

const listed = (found: readonly Suggestion[]): Suggestion[] =>
  found.slice(0, LONGEST_LIST).map(({ suggestion, resourceId }) => ({ suggestion, resourceId }));

const isBegunBy = (typed: string) => (word: string) => word.startsWith(typed) || typed === `${word}s`;

/** Every typed word begins a word of the suggestion or is its plural, in any order. */
export const suggestionsFor = (query: string): Suggestion[] => {
  const typed = wordsOf(query);
  if (typed.length === 0) return [];
  return listed(SUGGESTIONS.filter(({ words }) => typed.every(part => words.some(isBegunBy(part)))));
};

/** Corrections of what finds nothing as it was typed. */
export const correctionsOf = (searchTerms: string): Suggestion[] => {
  const typed = wordsOf(searchTerms);
  if (typed.length === 0 || suggestionsFor(searchTerms).length > 0) return [];
  return listed(
    SUGGESTIONS.filter(({ words }) => typed.every(part => words.some(word => isNearly(part, word)))),
  );
};
