import { getStore } from '@/store/getStore';

import { doGetSearchSuggestions } from './operations';

/** Milliseconds without typing after which suggestions are asked for. */
const PAUSE = 300;

let timer: ReturnType<typeof setTimeout> | undefined;

export const cancelSuggestions = () => clearTimeout(timer);

/** Asks for suggestions once the shopper pauses. */
export function requestSuggestions(term: string): void {
  cancelSuggestions();
  timer = setTimeout(() => void getStore().dispatch(doGetSearchSuggestions(term)), PAUSE);
}
