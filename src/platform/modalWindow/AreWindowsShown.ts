import { createContext } from 'react';

/** False beneath another screen, which the windows of this one would cover. They come back with their screen. */
export const AreWindowsShown = createContext(true);
