/** Sends a request to an outside service as soon as a connection is free for it. */
export type HoldConnection = <Answer>(send: () => Promise<Answer>) => Promise<Answer>;
