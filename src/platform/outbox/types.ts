/** Sends something to an outside service as soon as there is a connection that the shop can spare. */
export type HoldConnection = <Answer>(send: () => Promise<Answer>) => Promise<Answer>;
