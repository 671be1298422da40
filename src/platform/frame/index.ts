import { Dimensions } from 'react-native';
import type { Frame } from './types';

/** The area as it is now. */
export const readFrame = (): Frame => Dimensions.get('window');

const { width, height } = Dimensions.get('screen');

/** The area that the app is drawn in, read once: on a phone the whole screen. */
export const frame: Frame = { width, height };

/** The height that the area can grow to. */
export const tallest = height;

/** The height of the area as it is now. On a phone it stays the same. */
export const useFrameHeight = () => height;
