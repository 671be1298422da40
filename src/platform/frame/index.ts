import { Dimensions } from 'react-native';
import type { Frame } from './types';

/** The area as it is now. */
export const readFrame = (): Frame => Dimensions.get('window');

const { width, height } = Dimensions.get('screen');

/** The area that the app is drawn in, read once: on a phone the whole screen. */
export const frame: Frame = { width, height };
