/** Tells screen readers that a button is on or off; phones and browsers have different words for it. */
export const asToggle = (isOn: boolean) => ({ 'aria-selected': isOn, 'aria-pressed': isOn });
