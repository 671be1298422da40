/** What a slice keeps of a failure: its kind and message, never the request that it may carry. */
export const toFailureText = (error: unknown): string => String(error);
