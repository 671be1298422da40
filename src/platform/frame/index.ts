import { Dimensions } from 'react-native';
import type { Frame } from './types';

const { width, height } = Dimensions.get('screen');

/** The area that the app is drawn in, read once: on a phone the whole screen. */
export const frame: Frame = { width, height };
