import type { ImageSourcePropType } from 'react-native';
import { memoize, memoizeByProps } from '@/utils/memoize';

interface HitSlop {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

const shareHitSlop = memoizeByProps<HitSlop, HitSlop>(['top', 'right', 'bottom', 'left'], sides => sides);

/** Widens the area in which a touchable takes a press. */
export const createHitSlop = (top: number, right: number, bottom: number, left: number) =>
  shareHitSlop({ top, right, bottom, left });

export const createHitSlopSq = (side: number) => createHitSlop(side, side, side, side);

const createRemoteSource = memoize((uri: string) => ({ uri }));

/** A picture source for an address; sources that are ready pass through. */
export const getImageSource = <Source extends ImageSourcePropType>(
  image: Source | string | null | undefined,
) => (image == null || typeof image === 'string' ? createRemoteSource(image ?? '') : image);
