/** Returns true when it has dealt with the press. */
export type EscapeHandler = () => boolean;
