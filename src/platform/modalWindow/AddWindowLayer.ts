import { createContext } from 'react';

import type { BackButton } from '@/platform/backButton/types';

/**
 * How a layer inside an open window, such as a question, hears of Android's back button. The system tells only the window
 * itself.
 */
export const AddWindowLayer = createContext<BackButton['addHandler'] | undefined>(undefined);
