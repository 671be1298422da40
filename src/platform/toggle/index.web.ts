/** Tells screen readers that a button is on or off. In browsers `aria-selected` is valid only for tabs and options. */
export const asToggle = (isOn: boolean): object => ({ 'aria-pressed': isOn });
