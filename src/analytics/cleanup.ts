const LONGEST_TEXT = 32;

/** The analytics service takes names of letters, digits and "_" only. */
export const cleanupEventNameForFirebase = (text: string): string =>
  text
    .replace(/\s/g, '_')
    .replace(/[^a-z0-9_]/gi, '')
    .slice(0, LONGEST_TEXT);

/** Values follow the rule of the names; numbers stay numbers. */
export const cleanupEventParamForFirebase = (value: string | number = ''): string | number =>
  typeof value === 'number' ? value : cleanupEventNameForFirebase(value);
