/** The account tab's unit of white space. */
export const SPACING = 16;
