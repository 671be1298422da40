import { useHeaderHeight } from '@react-navigation/elements';
import { useFocusEffect } from '@react-navigation/native';
import { memo, useCallback, useRef, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';

import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import type { MKFlatListHandle } from '@/components/molecules/lists/MKFlatList';
import { BottomSheet } from '@/components/molecules/overlays/BottomSheet';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { useFrameHeight } from '@/platform/frame';
import { Colors } from '@/styles/colors';
import { convertHeight, convertWidth, WIDTH } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { getPictureName, keyOfPicture } from '../ProductCarousel';
import { ZoomView } from './ZoomView';

type Props = {
  ref?: Ref<MKFlatListHandle>;
  /** Of the product. */
  name: string;
  images: readonly string[];
  isVisible: boolean;
  arePageDotsShown: boolean;
  onRequestClose: () => void;
  setActivePage: (page: number) => void;
  setArePageDotsShown: (areShown: boolean) => void;
};

/** The views of a product over the whole screen, to be looked at closely. */
export const Slideshow = ({
  ref,
  name,
  images,
  isVisible,
  arePageDotsShown,
  onRequestClose,
  setActivePage,
  setArePageDotsShown,
}: Props) => (
  <BottomSheet aria-label={name} onRequestClose={onRequestClose} style={styles.sheet} visible={isVisible}>
    <MKFlatList
      bounces={false}
      data={images}
      dotContainerStyle={styles.dots}
      horizontal
      keyExtractor={keyOfPicture}
      loop
      ref={ref}
      renderItem={({ item }) => (
        <ZoomItem
          accessibilityLabel={getPictureName(name, images, item)}
          isSlideShowVisible={isVisible}
          setIsImageShownAtScale={setArePageDotsShown}
          url={item}
        />
      )}
      scrollEnabled={!isVisible || arePageDotsShown}
      setActiveIndex={setActivePage}
      showDots={isVisible && arePageDotsShown}
    />
  </BottomSheet>
);

type ItemProps = {
  accessibilityLabel: string;
  url: string;
  isSlideShowVisible: boolean;
  setIsImageShownAtScale: (isAtScale: boolean) => void;
};

const ZoomItem = memo(function ZoomItem({
  accessibilityLabel,
  url,
  isSlideShowVisible,
  setIsImageShownAtScale,
}: ItemProps) {
  const height = useFrameHeight() - useHeaderHeight();
  return (
    <ZoomView
      containerStyle={[styles.area, { height }]}
      onDepartFromScale={() => setIsImageShownAtScale(false)}
      onReturnToScale={() => setIsImageShownAtScale(true)}
      visible={isSlideShowVisible}>
      <GracefulImage
        accessibilityLabel={accessibilityLabel}
        resizeMode="contain"
        source={getImageSource(url)}
        style={styles.picture}
      />
    </ZoomView>
  );
});

/** The two lists of a product's pictures. Whichever is opened shows the picture that the other one showed. */
export function useSlideshow(imageCount: number) {
  const carouselRef = useRef<MKFlatListHandle>(null);
  const slideshowRef = useRef<MKFlatListHandle>(null);
  const [isVisible, setIsVisible] = useState(false);
  /** False while a picture is zoomed. */
  const [arePageDotsShown, setArePageDotsShown] = useState(true);
  /** As the lists count: the first picture is page 1, unless it is the only one. */
  const [activePage, setActivePage] = useState(1);

  useFnAfterValueHasChanged(isVisible, () => {
    const opened = isVisible ? slideshowRef : carouselRef;
    opened.current?.scrollToOffset(imageCount > 1 ? activePage * WIDTH : 0, false);
  });
  const close = useCallback(() => setIsVisible(false), []);
  useFocusEffect(useCallback(() => close, [close]));

  return {
    carouselRef,
    slideshowRef,
    isVisible,
    setIsVisible,
    close,
    arePageDotsShown,
    setArePageDotsShown,
    setActivePage,
    /** While a picture is zoomed, swipes move it instead of the list. */
    canSwipe: !isVisible || arePageDotsShown,
  };
}

const styles = StyleSheet.create({
  dots: { bottom: convertHeight(120), position: 'absolute' },
  sheet: { backgroundColor: Colors.white248s },
  area: { backgroundColor: Colors.white248s, width: WIDTH },
  picture: { height: convertWidth(198), marginBottom: convertHeight(100), width: convertWidth(330) },
});
