import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { GracefulImage } from '@/components/atoms/GracefulImage';
import { convertWidth } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { getClosestImageUrlForSize } from '../model/images';
import type { TileSize } from '../model/images';
import type { ProductImage } from '../model/types';

const ASPECT_RATIO = 1.67;

const IMAGE_HEIGHT = convertWidth(85);
export const IMAGE_WIDTH = IMAGE_HEIGHT * ASPECT_RATIO;

const BIG_IMAGE_HEIGHT = convertWidth(145);
export const BIG_IMAGE_WIDTH = BIG_IMAGE_HEIGHT * ASPECT_RATIO;

/** Between the parts of a tile, on every device. */
export const SPACING = 8;

/** Wide enough to look sharp in a tile. */
const findBigPicture = getClosestImageUrlForSize(BIG_IMAGE_WIDTH * 1.25);
const findNormalPicture = getClosestImageUrlForSize(IMAGE_WIDTH * 1.5);

export const getThumbnailUrl = (images: readonly ProductImage[], size?: TileSize) =>
  size === 'BIG' ? findBigPicture(images) : findNormalPicture(images);

type Props = { productImages: readonly ProductImage[]; size?: TileSize; name: string };

export const ProductThumbnail = memo(function ProductThumbnail({ productImages, size, name }: Props) {
  return (
    // A parent of its own, at whose top the placeholder lies.
    <View>
      <GracefulImage
        accessibilityLabel={name}
        resizeMode="contain"
        source={getImageSource(getThumbnailUrl(productImages, size))}
        style={size === 'BIG' ? productImageStyles.bigImage : productImageStyles.normalImage}
      />
    </View>
  );
});

export const productImageStyles = StyleSheet.create({
  bigImage: { height: BIG_IMAGE_HEIGHT, marginBottom: SPACING, width: BIG_IMAGE_WIDTH },
  normalImage: { height: IMAGE_HEIGHT, marginBottom: SPACING, width: IMAGE_WIDTH },
});
