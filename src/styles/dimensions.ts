import { frame } from '@/platform/frame';
import { memoize } from '@/utils/memoize';

/** The frame that the app's screens were designed in. */
const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 667;

/** The size of the area that the app is drawn in. It stays the same for the whole run. */
export const WIDTH = frame.width;
export const HEIGHT = frame.height;

export const tallDeviceHeight = HEIGHT >= 812;

/** Design pixels to layout units, by the width of the screen. */
export const convertWidth = (designPixels: number) => Math.round(WIDTH * (designPixels / DESIGN_WIDTH));

/** Design pixels to layout units, by the height of the screen. */
export const convertHeight = (designPixels: number) => Math.round(HEIGHT * (designPixels / DESIGN_HEIGHT));

const makeSquare = memoize((side: number) => ({ width: side, height: side }));

export const getSquareDims = (size: number, convert = false) =>
  makeSquare(convert ? convertWidth(size) : size);
