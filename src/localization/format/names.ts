import { getLanguage } from '../locale';

/** A full name in the order of the app's language. */
export const createName = ({ firstName, lastName }: { firstName: string; lastName: string }): string =>
  getLanguage() === 'zh' ? `${lastName}${firstName}` : `${firstName} ${lastName}`;

const SMALL_WORDS = ['the', 'a', 'and', 'or'];

export function wordToTitleCase(word: string): string {
  const lower = word.toLowerCase();
  return SMALL_WORDS.includes(lower) ? lower : word.charAt(0).toUpperCase() + lower.slice(1);
}

export const toTitleCase = (text: string): string => text.split(' ').map(wordToTitleCase).join(' ');

export const hasAlphabeticCharacters = (text: string): boolean => /[A-Z]/.test(text.toUpperCase());

/** Shortens a text to the limit, including the dots at its end. */
export function truncateString(text: string, limit = 20): string {
  const room = limit - 3;
  return text.length < room ? text : `${text.slice(0, room)}...`;
}

/** A card number of which only the last two digits show. */
export const createObfuscatedCC = (lastDigits: string): string => `•••• •••• •••• ••${lastDigits.slice(-2)}`;

/** "05" for 5: parts of a time as two digits. */
export function addZero(value: number | string): string {
  const text = String(value);
  return text.length === 2 ? text : `0${text}`;
}
