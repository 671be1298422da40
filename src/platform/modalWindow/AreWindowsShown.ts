import { createContext } from 'react';

/** False while another screen covers this one, because this screen's windows would be shown above it. */
export const AreWindowsShown = createContext(true);
