import { Keyboard } from 'react-native';

import { isAtDesk, selectText } from '@/platform/typeAhead/desk';

/** At a desk nothing covers the page, and the field stays in use. */
export function leaveSentField() {
  if (isAtDesk()) selectText();
  else Keyboard.dismiss();
}

/** Unless another field is in use by now. */
export function resumeSentField(focus: () => void) {
  if (!isAtDesk() || document.activeElement instanceof HTMLInputElement) return;
  focus();
  selectText();
}

/** At a desk the next text is typed without a look at the page. */
export function leaveLastField(leadOn?: () => void) {
  if (!leadOn || !isAtDesk()) return Keyboard.dismiss();
  leadOn();
  selectText();
}

/** In a browser it begins a new line, in which the text goes on. */
export const RETURN_ENDS_LINES = false;
