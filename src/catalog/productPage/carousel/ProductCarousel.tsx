import { useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import type { MKFlatListHandle } from '@/components/molecules/lists/MKFlatList';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { Picture } from '@/platform/picture';
import { convertHeight, convertWidth, WIDTH } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { CarouselItem, styles as itemStyles } from './CarouselItem';

type Props = {
  ref?: Ref<MKFlatListHandle>;
  images: readonly string[];
  /** Stands in for the first picture until that is loaded. */
  thumbnailUrl?: string;
  name: string;
  isFocused: boolean;
  arePageDotsShown: boolean;
  scrollEnabled: boolean;
  setIsSlideShowVisible: (isVisible: boolean) => void;
  setActivePage: (page: number) => void;
  /** Lies over the upper right corner. */
  heart?: ReactNode;
};

export const keyOfPicture = (url: string, index: number) => `${url}-${index}`;

/** The views of a product, side by side. Its height never changes, whatever it has to show. */
export function ProductCarousel({
  ref,
  images,
  thumbnailUrl,
  name,
  isFocused,
  arePageDotsShown,
  scrollEnabled,
  setIsSlideShowVisible,
  setActivePage,
  heart,
}: Props) {
  const [isThumbnailNeeded, setIsThumbnailNeeded] = useState(!!thumbnailUrl);
  const dropThumbnail = () => setIsThumbnailNeeded(false);
  // Until then the picture is still fading in.
  const dropThumbnailSoon = () => setTimeout(dropThumbnail, FADE);

  return (
    <View style={styles.carousel}>
      {isThumbnailNeeded && (
        <View style={styles.thumbnail}>
          <Picture resizeMode="contain" source={getImageSource(thumbnailUrl)} style={itemStyles.picture} />
        </View>
      )}
      <MKFlatList
        ListEmptyComponent={isThumbnailNeeded ? <View style={itemStyles.page} /> : NoPicture}
        belowFlatlistChildren={<MKText color="gray101s" size={4} text={shopPDPTexts.tapToZoom} />}
        bounces={false}
        data={images}
        horizontal
        keyExtractor={keyOfPicture}
        loop
        onScrollBeginDrag={dropThumbnail}
        ref={ref}
        renderItem={({ item }) => (
          <CarouselItem
            accessibilityLabel={name}
            hasThumbnail={!!thumbnailUrl}
            isFocused={isFocused}
            onLoad={isThumbnailNeeded && item === images[0] ? dropThumbnailSoon : undefined}
            setIsSlideShowVisible={setIsSlideShowVisible}
            url={item}
          />
        )}
        scrollEnabled={scrollEnabled}
        setActiveIndex={setActivePage}
        showDots={arePageDotsShown}
        style={styles.list}
      />
      <View style={styles.heart}>{heart}</View>
    </View>
  );
}

/** Longer than a picture takes to fade in. */
const FADE = 400;

const HEIGHT_OF_PICTURE = convertWidth(180);

const styles = StyleSheet.create({
  carousel: { height: HEIGHT_OF_PICTURE + convertHeight(74), paddingTop: convertHeight(10), width: WIDTH },
  heart: { position: 'absolute', right: convertWidth(20), top: convertHeight(10) },
  list: { height: HEIGHT_OF_PICTURE },
  thumbnail: { alignItems: 'center', left: 0, position: 'absolute', right: 0, top: convertHeight(10) },
});

const NoPicture = (
  <View style={itemStyles.page}>
    <MKImage dimensions={itemStyles.picture} image="mkPlaceholder" resizeMode="contain" />
  </View>
);
