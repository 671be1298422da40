import { Keyboard } from 'react-native';

/** At a desk nothing covers the page: the field stays in use, and the next attempt replaces what was sent. */
export function leaveSentField() {
  if (matchMedia('(pointer: coarse)').matches) Keyboard.dismiss();
  else (document.activeElement as HTMLInputElement).select();
}
