import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

/** A copy without the absent entries. On phones, unlike in a browser, those take back what an earlier style gives. */
export function getQuickStylesFromProps<Entries extends object>(entries: Entries): Partial<Entries> {
  const result: Partial<Entries> = {};
  for (const key in entries) if (entries[key] !== undefined) result[key] = entries[key];
  return result;
}

/** Registers a style once, so that rendering it is cheap, above all in a browser. Absent entries are left out. */
export function createStyle<Style extends object>(style: Style): Partial<Style> {
  return StyleSheet.create({ style: getQuickStylesFromProps(style) as ViewStyle }).style as Partial<Style>;
}
