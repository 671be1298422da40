import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { Icons } from '@/assets/icons';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { convertWidth, WIDTH } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

type Props = {
  /** A page that has long been covered holds no pictures. */
  isFocused: boolean;
  url: string;
  setIsSlideShowVisible: (isVisible: boolean) => void;
  accessibilityLabel: string;
  /** The picture fades in over one that is there already. */
  hasThumbnail: boolean;
  onLoad?: () => void;
};

export const CarouselItem = memo(function CarouselItem({
  isFocused,
  url,
  setIsSlideShowVisible,
  accessibilityLabel,
  hasThumbnail,
  onLoad,
}: Props) {
  return (
    <OpTouch onPress={() => setIsSlideShowVisible(true)} style={styles.page}>
      <GracefulImage
        accessibilityLabel={accessibilityLabel}
        onLoad={onLoad}
        resizeMode="contain"
        source={isFocused ? getImageSource(url) : Icons.mkPlaceholder}
        style={styles.picture}
        useLoadingPlaceholder={!hasThumbnail}
      />
    </OpTouch>
  );
});

export const styles = StyleSheet.create({
  page: { alignItems: 'center', width: WIDTH },
  // It fades in, but doesn't grow.
  picture: { height: convertWidth(180), transform: [{ scale: 1 }], width: convertWidth(300) },
});
