/** Tells screen readers that a button is on or off; in a browser only tabs and options can be selected. */
export const asToggle = (isOn: boolean): object => ({ 'aria-pressed': isOn });
