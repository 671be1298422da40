/** A browser focuses a field that appears by itself. */
export const useAutoFocus = (isWanted: boolean): boolean => isWanted;
