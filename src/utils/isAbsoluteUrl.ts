export const isAbsoluteUrl = (text: string): boolean => /^https?:\/\//i.test(text);
