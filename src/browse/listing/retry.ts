/** For what a shopper waits for: a hiccup is passed over, a failure is told soon. */
export const SOON_TOLD = { retry: 2, retryDelay: (attempt: number) => 500 * 2 ** attempt };
