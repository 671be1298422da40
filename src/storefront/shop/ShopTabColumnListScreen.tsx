import { useIsFocused, useRoute } from '@react-navigation/native';
import type { RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import type { ShopSection } from './shopLayouts';
import { ShopTile } from './ShopTile';

const getKey = ({ title }: ShopSection, index: number) => `${title}-${index}`;

const Section = ({ section }: { section: ShopSection }) => (
  <View>
    <MKText
      accessibilityRole="header"
      bold
      hOrP="h"
      mHpx={DEFAULT_PAD_HORIZONTAL}
      mVpx={25}
      size={5}
      text={section.title}
    />
    <View style={styles.grid}>
      {section.data.map(({ image, ...tile }, index) => (
        <ShopTile {...tile} imageSource={image.source} key={index} />
      ))}
    </View>
  </View>
);

const renderSection = ({ item }: { item: ShopSection }) => <Section section={item} />;

/** True after the tab was opened for the first time. Its pictures are loaded only then. */
function useHasBeenSeen(): boolean {
  const isFocused = useIsFocused();
  const [hasBeenSeen, setHasBeenSeen] = useState(isFocused);
  if (isFocused && !hasBeenSeen) setHasBeenSeen(true);
  return hasBeenSeen;
}

/** Sections of picture tiles, two in a row. */
export function ShopTabColumnListScreen() {
  const { sections } = useRoute<RouteProp<{ Tab: { sections: ShopSection[] } }>>().params;
  const hasBeenSeen = useHasBeenSeen();
  return (
    <MKContainer>
      <FlatList
        {...DEFAULT_SCROLL_VIEW_PROPS}
        data={hasBeenSeen ? sections : []}
        initialNumToRender={1}
        keyExtractor={getKey}
        maxToRenderPerBatch={1}
        renderItem={renderSection}
        windowSize={5}
      />
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingTop: DEFAULT_PAD_VERTICAL,
  },
});
