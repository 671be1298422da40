import { Keyboard } from 'react-native';

const isAtDesk = () => !matchMedia('(pointer: coarse)').matches;

/** The next attempt replaces what stands in the field. */
const selectField = () => (document.activeElement as HTMLInputElement).select();

/** At a desk nothing covers the page, and the field stays in use. */
export function leaveSentField() {
  if (isAtDesk()) selectField();
  else Keyboard.dismiss();
}

/** Unless another field is in use by now. */
export function resumeSentField(focus: () => void) {
  if (!isAtDesk() || document.activeElement instanceof HTMLInputElement) return;
  focus();
  selectField();
}
