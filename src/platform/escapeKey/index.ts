import type { EscapeHandler } from './types';

/** Phones have no Escape key. */
export const onEscape =
  (_handler: EscapeHandler): (() => void) =>
  () =>
    undefined;
