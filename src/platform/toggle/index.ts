/** Tells screen readers that a button is on or off. */
export const asToggle = (isOn: boolean): object => ({ 'aria-selected': isOn });
