/** A browser runs a page's own code before it tells that the page has loaded. */
export const SETTLING_TIME = 0;
