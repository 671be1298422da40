/** The props of a field that opens a window for what is typed on it. On phones it only takes presses. */
export const opensForTyping: object = {};
