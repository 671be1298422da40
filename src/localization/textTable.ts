import { createElement, Fragment } from 'react';
import type { ReactNode } from 'react';

import { getLanguage } from './locale';
import type { AppLanguage } from './locale';

/** Every code under which a table's Chinese side can be asked for. */
export const cnLanguageCodes = [
  'zh-Hans-CN',
  'zh-Hant-CN',
  'zh-HK-CN',
  'zh-Hans',
  'zh-Hant',
  'zh-HK',
  'zh-TW',
  'zh',
] as const;

type LanguageCode = 'en' | (typeof cnLanguageCodes)[number];

/** One copy of the record under each language code. */
export const reduceTextObj = <T extends object>(
  record: T,
  codes: readonly string[] = cnLanguageCodes,
): Record<string, T> => Object.fromEntries(codes.map(code => [code, { ...record }]));

/**
 * The shape of a Chinese side: it names every key of the English one. A text that it lacks is written
 * `undefined` and shows in English.
 */
type Translation<T> = T extends string | number | boolean
  ? T
  : T extends readonly (infer Entry)[]
    ? readonly Translation<Entry>[]
    : { [Key in keyof T]: Translation<T[Key]> | undefined };

type PlainValue = string | number | null | undefined;
type PlainValues = PlainValue | Readonly<Record<string, PlainValue>>;
type DisplayValues = ReactNode | Readonly<Record<string, ReactNode>>;

type TextTableFunctions = {
  /** Fills {0}, {1} with the values in their order and {name} with that field of the first value. */
  formatString(text: string, ...values: PlainValues[]): string;
  /** With elements among the values: the pieces in their order, to be shown inside one text component. */
  formatString(text: string, ...values: DisplayValues[]): ReactNode;
  setLanguage(code: LanguageCode): void;
};

export type TextTable<T> = Readonly<T> & TextTableFunctions;

/**
 * Creates a table of texts in English and Chinese, which can be read like a plain record in the app's language. The
 * texts are built only when the first one is read.
 */
export function createTextTable<T extends object>(
  english: () => T,
  chinese: () => Translation<NoInfer<T>>,
): TextTable<T> {
  const built: Partial<Record<AppLanguage, T>> = {};
  let language: AppLanguage | undefined;

  const activeSide = (): T => {
    language ??= getLanguage();
    return (built[language] ??= language === 'en' ? english() : (fillGaps(chinese(), english()) as T));
  };
  const functions: TextTableFunctions = {
    formatString: formatString as TextTableFunctions['formatString'],
    setLanguage: code => {
      language = code === 'en' ? 'en' : 'zh';
    },
  };

  return new Proxy(functions, {
    get: (own, key) => Reflect.get(key in own ? own : activeSide(), key),
    has: (own, key) => key in own || key in activeSide(),
    ownKeys: () => Reflect.ownKeys(activeSide()),
    getOwnPropertyDescriptor: (_, key) => Reflect.getOwnPropertyDescriptor(activeSide(), key),
  }) as TextTable<T>;
}

/** Marks texts that only the Chinese side has. */
export const onlyInChinese = <Key extends string>(): { [K in Key]?: string } => ({});

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The translation with every missing text, also inside records and lists, taken from the English side. */
function fillGaps(translation: unknown, english: unknown): unknown {
  if (Array.isArray(translation) && Array.isArray(english)) {
    const longer = translation.length > english.length ? translation : english;
    return longer.map((_, index) => fillGaps(translation[index], english[index]));
  }
  if (isRecord(translation) && isRecord(english)) {
    // In the translation's own order, since some tables are lists of options.
    const translated = Object.keys(translation).filter(key => translation[key] !== undefined);
    const keys = new Set([...translated, ...Object.keys(english)]);
    return Object.fromEntries([...keys].map(key => [key, fillGaps(translation[key], english[key])]));
  }
  return translation ?? english;
}

function formatString(text: string, ...values: DisplayValues[]): ReactNode {
  const named = isRecord(values[0]) ? (values[0] as Record<string, ReactNode>) : {};
  const valueOf = (name: string) => (/^\d+$/.test(name) ? (values[Number(name)] as ReactNode) : named[name]);
  // With a capturing group, `split` returns the names at odd positions.
  const pieces = text.split(/\{(\w+)\}/).map((piece, index) => (index % 2 ? (valueOf(piece) ?? '') : piece));
  const isPlain = pieces.every(piece => typeof piece !== 'object');
  return isPlain ? pieces.join('') : createElement(Fragment, null, ...pieces);
}
