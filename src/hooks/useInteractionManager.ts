import { useTrueAfter } from './useTrueAfter';

/** The longest that a screen takes to slide in. */
const TRANSITION = 400;

/** False while the screen slides in, then true: the moment for work that would make it stutter. */
export const useInteractionManager = (): boolean => useTrueAfter(TRANSITION);
