/** Whether the frame of a new screen, its header, has been drawn. A phone draws it together with the rest. */
export const useIsFrameDrawn = (_hasFrame: boolean) => true;
