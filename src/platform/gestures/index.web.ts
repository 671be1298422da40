/** In a browser the navigation needs no gesture system; what does, loads it for itself. */
export {};
