/*
 * Shows one picture by its address in a zoomable area that is as wide as WIDTH and as high as
 * HEIGHT less the navigation header. The zoom view's two callbacks become one flag for the parent:
 * false once the picture leaves its resting scale, true when it is back there.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { GracefulImage } from '@/components/atoms/GracefulImage';
import { Colors } from '@/styles/colors';
import { convertHeight, convertWidth, HEIGHT, WIDTH } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { ZoomView } from './ZoomView';

type Props = {
  url: string;
  isSlideShowVisible: boolean;
  setIsImageShownAtScale: (isAtScale: boolean) => void;
};

export const ZoomItem = memo(function ZoomItem({ url, isSlideShowVisible, setIsImageShownAtScale }: Props) {
  // React Navigation takes this height from its context and throws without one, so the item has to
  // be rendered inside a screen with a header.
  const height = HEIGHT - useHeaderHeight();
  return (
    <ZoomView
      containerStyle={[styles.area, { height }]}
      onDepartFromScale={() => setIsImageShownAtScale(false)}
      onReturnToScale={() => setIsImageShownAtScale(true)}
      visible={isSlideShowVisible}>
      <GracefulImage resizeMode="contain" source={getImageSource(url)} style={styles.picture} />
    </ZoomView>
  );
});

const styles = StyleSheet.create({
  area: { backgroundColor: Colors.white248s, width: WIDTH },
  picture: { height: convertWidth(198), marginBottom: convertHeight(100), width: convertWidth(330) },
});
