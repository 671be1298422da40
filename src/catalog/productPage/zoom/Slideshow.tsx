import { StyleSheet } from 'react-native';
import type { Ref } from 'react';

import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import type { MKFlatListHandle } from '@/components/molecules/lists/MKFlatList';
import { BottomSheet } from '@/components/molecules/overlays/BottomSheet';
import { Colors } from '@/styles/colors';
import { convertHeight } from '@/styles/dimensions';

import { keyOfPicture } from '../carousel/ProductCarousel';
import { ZoomItem } from './ZoomItem';

type Props = {
  ref?: Ref<MKFlatListHandle>;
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
  images,
  isVisible,
  arePageDotsShown,
  onRequestClose,
  setActivePage,
  setArePageDotsShown,
}: Props) => (
  <BottomSheet onRequestClose={onRequestClose} style={styles.sheet} visible={isVisible}>
    <MKFlatList
      bounces={false}
      data={images}
      dotContainerStyle={styles.dots}
      horizontal
      keyExtractor={keyOfPicture}
      loop
      ref={ref}
      renderItem={({ item }) => (
        <ZoomItem isSlideShowVisible={isVisible} setIsImageShownAtScale={setArePageDotsShown} url={item} />
      )}
      scrollEnabled={!isVisible || arePageDotsShown}
      setActiveIndex={setActivePage}
      showDots={isVisible && arePageDotsShown}
    />
  </BottomSheet>
);

const styles = StyleSheet.create({
  dots: { bottom: convertHeight(120), position: 'absolute' },
  sheet: { backgroundColor: Colors.white248s },
});
