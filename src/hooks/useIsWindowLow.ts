import { useFrameHeight } from '@/platform/frame';

/** Lower than any phone that is held upright: a window on a laptop, or one whose page is enlarged. */
const LOW = 480;

/** Whether the window is too low for more than a button below what scrolls. */
export const useIsWindowLow = (): boolean => useFrameHeight() < LOW;
