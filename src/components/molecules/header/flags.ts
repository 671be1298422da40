/** The heart in headers; read at every drawing, since the flag can change during a run. */
export const isWishlistEnabled = () => true;
