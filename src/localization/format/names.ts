type Name = { firstName: string; lastName: string };

const isChinese = (text: string) => /^\p{Script=Han}+$/u.test(text);

/** A full name. One in Chinese characters begins with the family name, and has no blank. */
export const createName = ({ firstName, lastName }: Name): string =>
  isChinese(firstName) && isChinese(lastName) ? `${lastName}${firstName}` : `${firstName} ${lastName}`.trim();

/** Two to four characters. The family name has one of them, or two of four. */
const CHINESE_NAME = /^(\p{Script=Han}{1,2}?)(\p{Script=Han}{1,2})$/u;

/** The first word of a full name is the first name, all others are the last name. */
export function getSplitNameFromFullName(fullName: string): Name {
  const [, familyName, givenName] = CHINESE_NAME.exec(fullName.trim()) ?? [];
  if (familyName && givenName) return { firstName: givenName, lastName: familyName };
  const [firstName = '', ...others] = fullName.trim().split(/\s+/);
  return { firstName, lastName: others.join(' ') };
}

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
