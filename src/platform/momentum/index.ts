import type { Momentum, ScrollHandler } from './types';

/** Tells when a view starts to roll on after the finger has left it, and when it has come to rest. */
export const useMomentum = (begin: ScrollHandler, end: ScrollHandler): Momentum => ({
  handlers: { onMomentumScrollBegin: begin, onMomentumScrollEnd: end },
  follow: () => undefined,
});
