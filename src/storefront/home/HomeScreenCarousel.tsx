import { StyleSheet } from 'react-native';

import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { HomeScreenCarouselCard } from './HomeScreenCarouselCard';
import type { CarouselSlide } from './homeModules';

const getKey = ({ image }: CarouselSlide, index: number) => `${image.source}-${index}`;
const renderSlide = ({ item }: { item: CarouselSlide }) => <HomeScreenCarouselCard slide={item} />;

/** The hero of the home tab: slides that one can swipe on for ever. Only the next ones are loaded ahead. */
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

const styles = StyleSheet.create({
  carousel: { backgroundColor: Colors.white, marginBottom: DEFAULT_PAD_VERTICAL / 2 },
});
