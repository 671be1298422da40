import { convertWidth } from '@/styles/dimensions';

const ASPECT_RATIO = 1.67;

export const IMAGE_HEIGHT = convertWidth(85);
export const IMAGE_WIDTH = IMAGE_HEIGHT * ASPECT_RATIO;

export const BIG_IMAGE_HEIGHT = convertWidth(145);
export const BIG_IMAGE_WIDTH = BIG_IMAGE_HEIGHT * ASPECT_RATIO;

/** Between the parts of a tile, on every device. */
export const SPACING = 8;
