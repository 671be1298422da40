import type { TrackedEvent } from '../types';

const DEFAULT_CLIENT_LANGUAGE = 'en';
const CLIENT_LANGUAGES_LIST = 'en ar da de es fr it ja ko nl pt ru sv zh'.split(' ');

const GENDERS = new Map<unknown, string>([
  [1, 'Male'],
  ['Male', 'Male'],
  [2, 'Female'],
  ['Female', 'Female'],
]);

export const userGenderValuesMapper = (gender: unknown): string => GENDERS.get(gender) ?? 'NotDefined';

/** The language of "zh-CN" is "zh"; the service knows some languages only. */
export function getClientLanguageFromCulture(culture = ''): string {
  const [language = ''] = culture.split('-');
  return CLIENT_LANGUAGES_LIST.includes(language) ? language : DEFAULT_CLIENT_LANGUAGE;
}

export const getCLientCountryFromCulture = (culture = ''): string | undefined => culture.split('-')[1];

/** The data about the visitor in a page visit. */
export function describeVisitor({ user, context }: TrackedEvent) {
  const { gender, isGuest, bagId } = user?.traits ?? {};
  return {
    userGender: userGenderValuesMapper(gender),
    isLogged: isGuest === false,
    basketId: bagId,
    clientLanguage: getClientLanguageFromCulture(context.culture),
    clientCountry: getCLientCountryFromCulture(context.culture),
  };
}
