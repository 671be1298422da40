import type { Momentum, ScrollHandler } from './types';

/** Reports when a view starts to scroll by momentum, when it stops, and when a drag begins. */
export const useMomentum = (begin: ScrollHandler, end: ScrollHandler, drag?: ScrollHandler): Momentum => ({
  handlers: { onMomentumScrollBegin: begin, onMomentumScrollEnd: end, onScrollBeginDrag: drag },
  follow: () => undefined,
});
