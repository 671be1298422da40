import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { useDYBelowFoldTapContext } from '@/catalog/scrollers/DYBelowFoldProvider';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { rootNavigate } from '@/navigation/rootNavigation';
import { parseUrlAndNavigate } from '@/navigation/shopLinks/parseUrlAndNavigate';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { getImageSource } from '@/styles/records';

import type { PromoBlockModule } from './homeModules';

type Props = Omit<PromoBlockModule, 'name'> & { style?: StyleProp<ViewStyle> };

/** A picture with a panel over its lower edge that says what it leads to. */
export function HomeScreenPromoBlock({ eyebrow, headline, image, url, style }: Props) {
  const { dyBelowFoldTapEvent } = useDYBelowFoldTapContext();

  const handlePress = () => {
    logEventWithParams('homepageModuleTap', { title: headline });
    void parseUrlAndNavigate(url, rootNavigate, eyebrow, dyBelowFoldTapEvent);
  };
  return (
    <OpTouch disabled={!url} onPress={url ? handlePress : undefined} style={style} testID="promoBlockOpTouch">
      <GracefulImage
        accessibilityLabel={image.alt}
        source={getImageSource(image.source)}
        style={{ height: WIDTH * image.aspectRatio, width: WIDTH }}
      />
      <View style={styles.panel}>
        <View style={styles.texts}>
          <MKText color="red" size={5} text={eyebrow} textTransform="uppercase" />
          <MKText hOrP="h" size={5} text={headline} />
        </View>
        <MKImage image="grayRightArrow" resizeMode="contain" size={16} tintColor="black" />
      </View>
    </OpTouch>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    flexDirection: 'row',
    marginHorizontal: DEFAULT_PAD_HORIZONTAL,
    marginTop: -DEFAULT_PAD_HORIZONTAL,
    padding: DEFAULT_PAD_HORIZONTAL,
  },
  texts: { flex: 1, marginRight: DEFAULT_PAD_HORIZONTAL },
});
