/** Where a mouse points, and no keyboard covers the page. */
export const isAtDesk = () => !matchMedia('(pointer: coarse)').matches;

/** What is typed next takes the place of what stands in the field. */
export const selectText = () => (document.activeElement as Partial<HTMLInputElement>).select?.();
