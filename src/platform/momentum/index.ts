import type { Momentum, ScrollHandler } from './types';

/**
 * Tells when a view starts to roll on after the finger has left it, when it has come to rest, and when a drag begins.
 */
export const useMomentum = (begin: ScrollHandler, end: ScrollHandler, drag?: ScrollHandler): Momentum => ({
  handlers: { onMomentumScrollBegin: begin, onMomentumScrollEnd: end, onScrollBeginDrag: drag },
  follow: () => undefined,
});
