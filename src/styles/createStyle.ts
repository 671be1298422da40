import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

/** Removes undefined entries, which would override earlier styles on phones, but not in browsers. */
export function getQuickStylesFromProps<Entries extends object>(entries: Entries): Partial<Entries> {
  const result: Partial<Entries> = {};
  for (const key in entries) if (entries[key] !== undefined) result[key] = entries[key];
  return result;
}

/** Registers a style, which makes rendering cheaper, especially in browsers. Undefined entries are left out. */
export function createStyle<Style extends object>(style: Style): Partial<Style> {
  return StyleSheet.create({ style: getQuickStylesFromProps(style) as ViewStyle }).style as Partial<Style>;
}
