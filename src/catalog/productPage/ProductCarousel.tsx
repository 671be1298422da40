/*
 * Shows a looping row of pictures over a thumbnail that is visible until the first large one has
 * loaded. Two flags steer this: one says whether the thumbnail is still drawn, the other whether
 * it was ever usable, which decides if the large pictures need a loading placeholder. Load, error
 * and drag events from the list and the thumbnail change the flags. The page number and the wish
 * to see larger pictures go up to the parent, which holds that state.
 */
import { memo, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icons } from '@/assets/icons';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import type { MKFlatListHandle } from '@/components/molecules/lists/MKFlatList';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { Picture } from '@/platform/picture';
import { convertHeight, convertWidth, WIDTH } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

type Props = {
  ref?: Ref<MKFlatListHandle>;
  images: readonly string[];
  /** Stands in for the first picture until that is loaded. */
  thumbnailUrl?: string;
  name: string;
  /**
   * When false, each picture's source is swapped for the placeholder, while the list and its items
   * stay mounted.
   */
  isFocused: boolean;
  arePageDotsShown: boolean;
  scrollEnabled: boolean;
  setIsSlideShowVisible: (isVisible: boolean) => void;
  setActivePage: (page: number) => void;
  /** Lies over the upper right corner. */
  heart?: ReactNode;
};

/**
 * The index keeps keys distinct when an address occurs twice: two entries "a" become "a-0" and
 * "a-1".
 */
export const keyOfPicture = (url: string, index: number) => `${url}-${index}`;

/** What screen readers call a picture: the product, and which of its views it is. */
export const getPictureName = (name: string, images: readonly string[], url: string) =>
  images.length > 1 ? `${name}, ${images.indexOf(url) + 1}/${images.length}` : name;

/** The pictures of a product, side by side. The height is constant, so that the page doesn't move while they load. */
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
  // Stays true after the thumbnail has been taken away, and turns false only if it fails to load.
  // Otherwise the loading placeholder would be switched on under pictures that had started without
  // it.
  const [hasThumbnail, setHasThumbnail] = useState(!!thumbnailUrl);
  // Read once, at mount: a thumbnail address that arrives later doesn't bring the thumbnail back.
  const [isThumbnailNeeded, setIsThumbnailNeeded] = useState(hasThumbnail);
  // Also runs at the start of a drag, because the thumbnail lies outside the list and would stay
  // in place while the pictures move. A second call, such as the timer's after a drag, changes
  // nothing.
  const dropThumbnail = () => setIsThumbnailNeeded(false);
  // Until then the picture is still fading in.
  const dropThumbnailSoon = () => setTimeout(dropThumbnail, FADE);

  // The thumbnail comes before the list, so it is drawn beneath it and the large picture can fade
  // in on top. For the same reason an empty list shows a blank page while the thumbnail is needed:
  // the placeholder would cover it.
  return (
    <View style={styles.carousel}>
      {isThumbnailNeeded && (
        <View style={styles.thumbnail}>
          <Picture
            onError={() => {
              // Both flags have to change: the first gives the large pictures their loading
              // placeholder, the second lets an empty list show its own.
              setHasThumbnail(false);
              dropThumbnail();
            }}
            resizeMode="contain"
            source={getImageSource(thumbnailUrl)}
            style={styles.picture}
          />
        </View>
      )}
      <MKFlatList
        ListEmptyComponent={isThumbnailNeeded ? <View style={styles.page} /> : NoPicture}
        belowFlatlistChildren={
          <MKText
            color="gray101s"
            onPress={() => setIsSlideShowVisible(true)}
            size={4}
            text={shopPDPTexts.tapToZoom}
          />
        }
        bounces={false}
        data={images}
        horizontal
        keyExtractor={keyOfPicture}
        loop
        onScrollBeginDrag={dropThumbnail}
        ref={ref}
        renderItem={({ item }) => (
          <CarouselItem
            accessibilityLabel={getPictureName(name, images, item)}
            hasThumbnail={hasThumbnail}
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

/**
 * As wide as a real page, so that an empty list takes up the same room.
 */
const NoPicture = () => (
  <View style={styles.page}>
    <MKImage dimensions={styles.picture} image="mkPlaceholder" resizeMode="contain" />
  </View>
);

type ItemProps = {
  /** A page that has long been covered holds no pictures. */
  isFocused: boolean;
  url: string;
  setIsSlideShowVisible: (isVisible: boolean) => void;
  accessibilityLabel: string;
  /** The picture fades in over one that is there already. */
  hasThumbnail: boolean;
  onLoad?: () => void;
};

/**
 * The props are plain values and callbacks, so the shallow comparison of memo can skip a picture
 * when the page changes. Only the first picture gets onLoad, and only while the thumbnail is
 * needed, so a change of that callback leaves the others alone.
 */
const CarouselItem = memo(function CarouselItem({
  isFocused,
  url,
  setIsSlideShowVisible,
  accessibilityLabel,
  hasThumbnail,
  onLoad,
}: ItemProps) {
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

/**
 * The offset of the thumbnail equals the upper padding of the carousel, and both use the same
 * picture style. Change them together, or the picture will shift when the large one replaces the
 * thumbnail.
 */
const styles = StyleSheet.create({
  carousel: { height: HEIGHT_OF_PICTURE + convertHeight(74), paddingTop: convertHeight(10), width: WIDTH },
  heart: { position: 'absolute', right: convertWidth(20), top: convertHeight(10) },
  list: { height: HEIGHT_OF_PICTURE },
  thumbnail: { alignItems: 'center', left: 0, position: 'absolute', right: 0, top: convertHeight(10) },
  page: { alignItems: 'center', width: WIDTH },
  // It fades in, but doesn't grow.
  picture: { height: convertWidth(180), transform: [{ scale: 1 }], width: convertWidth(300) },
});
