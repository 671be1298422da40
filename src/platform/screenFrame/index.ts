/** Whether the header of a new screen has been painted. On phones the whole screen renders at once. */
export const useIsFrameDrawn = (_hasFrame: boolean) => true;
