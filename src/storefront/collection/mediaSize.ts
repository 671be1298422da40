import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

const ASPECT_RATIO = 16 / 9;

export const mediaWidth = WIDTH - 2 * DEFAULT_PAD_HORIZONTAL;
export const mediaHeight = mediaWidth / ASPECT_RATIO;
