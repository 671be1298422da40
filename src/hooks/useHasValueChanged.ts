import { usePrevious } from './usePrevious';

/** The value is another one than at the previous drawing. */
export const useHasValueChanged = (value: unknown): boolean => usePrevious(value) !== value;
