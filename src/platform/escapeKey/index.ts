import type { EscapeHandler } from './types';

/** A phone has a back button in its place, or nothing. */
export const onEscape =
  (_handler: EscapeHandler): (() => void) =>
  () =>
    undefined;
