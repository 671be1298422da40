/** In browsers the page's scripts have run when the load event fires. */
export const SETTLING_TIME = 0;
