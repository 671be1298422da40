import type { CoveredScreens } from './types';

export const coveredScreens: CoveredScreens = { areDetached: true };
