import type { TextInputInstance } from 'react-native';

/** The props of a field that opens a window for what is typed on it. On phones it only takes presses. */
export const opensForTyping: object = {};

/** The props of what stands between two fields and isn't filled in. Phones have no key that would stop there. */
export const passedByKeys: object = {};

/** The props of the field in that window, which keys leave as they leave other fields. Phones have none that do. */
export const leftByKeys = (_leave: (isBackwards: boolean) => void): object => ({});

/** Leads on to a field, or opens its window. */
export const enterField = (field: TextInputInstance, open = () => field.focus()) => open();
