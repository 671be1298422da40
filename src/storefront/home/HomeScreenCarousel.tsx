import { StyleSheet, View } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { useDYBelowFoldTapContext } from '@/catalog/scrollers/DYBelowFoldProvider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import { getLanguage } from '@/localization/locale';
import { rootNavigate } from '@/navigation/rootNavigation';
import { parseUrlAndNavigate } from '@/navigation/shopLinks/parseUrlAndNavigate';
import { Colors } from '@/styles/colors';
import { convertWidth, WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { ContentPicture } from '../modules/ContentPicture';
import type { CarouselSlide } from './homeModules';

const getKey = ({ image }: CarouselSlide, index: number) => `${image.source}-${index}`;
const renderSlide = ({ item }: { item: CarouselSlide }) => <HomeScreenCarouselCard slide={item} />;

/** The looping carousel at the top of the home tab. Only the next slides are loaded in advance. */
export const HomeScreenCarousel = ({ slides }: { slides: CarouselSlide[] }) => (
  <MKFlatList
    containerStyle={styles.carousel}
    data={slides}
    horizontal
    initialNumToRender={1}
    keyExtractor={getKey}
    loop
    maxToRenderPerBatch={1}
    renderItem={renderSlide}
    showDots
    windowSize={3}
  />
);

/** One page of the hero carousel: a picture with a few words on it, and the button that follows them up. */
function HomeScreenCarouselCard({ slide }: { slide: CarouselSlide }) {
  const { imageText, image, callToAction } = slide;
  const reportEvent = useReportUserDYEvent();
  const { dyBelowFoldTapEvent } = useDYBelowFoldTapContext();

  const handlePress = () => {
    if (!callToAction.url) return;
    logEventWithParams('homeCarouselTap', { carouselTitle: imageText });
    reportEvent({
      events: [{ name: 'Homepage Top Carousel Click', properties: { carouselCardName: imageText } }],
    });
    void parseUrlAndNavigate(callToAction.url, rootNavigate, imageText, dyBelowFoldTapEvent);
  };
  return (
    <View style={styles.card}>
      <OpTouch activeOpacity={0.9} onPress={handlePress}>
        <View style={[styles.frame, { minHeight: WIDTH / image.aspectRatio }]}>
          <ContentPicture
            accessibilityLabel={image.alt}
            address={image.source}
            style={styles.picture}
            testID="carouselCardImage"
          />
          <MKText
            color="white"
            fontWeight="700"
            hOrP="h"
            // It is the largest text anyway. Enlarged further, it breaks, and lies over what the picture shows.
            maxFontSizeMultiplier={1}
            size={getLanguage() === 'zh' ? 3 : 1}
            text={imageText}
            textAlign="center"
          />
        </View>
      </OpTouch>
      {!!callToAction.text && (
        <MKButton
          alignSelf="center"
          mVpx={20}
          onPress={handlePress}
          text={callToAction.text.toLocaleUpperCase()}
          useDefaults
          width="90%"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { backgroundColor: Colors.white, marginBottom: DEFAULT_PAD_VERTICAL / 2 },
  card: { width: WIDTH },
  // The dark background makes the text readable before the picture has loaded. The height grows with the text.
  frame: {
    backgroundColor: Colors.steel,
    paddingBottom: 16,
    paddingHorizontal: 16,
    paddingTop: convertWidth(50),
    width: WIDTH,
  },
  picture: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
});
