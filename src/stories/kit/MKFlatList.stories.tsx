/*
 * Shows MKFlatList as a paged carousel and as a plain vertical list. The carousel stories share
 * one component that keeps the reported position and a count of presses in state and prints both
 * under the list. Control also runs the other way: a button moves the list through its ref. The
 * variants differ only in the props they lay over the defaults.
 */
import { useRef, useState } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKFlatList } from '@/components/molecules/lists/MKFlatList';
import type { MKFlatListHandle, MKFlatListProps } from '@/components/molecules/lists/MKFlatList';
import { WIDTH } from '@/styles/dimensions';

export default { title: 'Kit/MKFlatList' };

/**
 * The const assertion makes a tuple of literals, from which the item type below is derived.
 */
const GREYS = ['white238s', 'gray227s', 'gray204s', 'gray196s', 'gray162s'] as const;
type Grey = (typeof GREYS)[number];

/**
 * The caller's props are spread last, so a story's data or loop replaces the default. A story that
 * passed its own setActiveIndex would cut off the position text.
 */
const Carousel = (props: Partial<MKFlatListProps<Grey>>) => {
  // No item has index -1, so the text reads "At rest on -1" until the list reports a position.
  const [position, setPosition] = useState(-1);
  const [presses, setPresses] = useState(0);
  // Null until the list has mounted, hence the optional call in the button's handler.
  const list = useRef<MKFlatListHandle>(null);
  return (
    <MKView flex={1}>
      <MKFlatList
        data={GREYS}
        horizontal
        keyExtractor={(grey, index) => `${grey}-${index}`}
        ref={list}
        renderItem={({ item }) => (
          <OpTouch onPress={() => setPresses(presses + 1)}>
            <MKView alignItems="center" backgroundColor={item} justifyContent="center" style={PAGE}>
              <MKText hOrP="h" text={GREYS.indexOf(item) + 1} />
            </MKView>
          </OpTouch>
        )}
        setActiveIndex={setPosition}
        showDots
        {...props}
      />
      <MKText text={`At rest on ${position}, pressed ${presses}`} textAlign="center" />
      <MKButton mAllpx={20} onPress={() => list.current?.scrollToIndex(3, true)} text="To position 3" />
    </MKView>
  );
};

/**
 * May stand below Carousel because it is read during rendering, when the module has finished
 * loading.
 */
const PAGE = { width: WIDTH, height: WIDTH };

export const Normal = () => <Carousel />;
export const Looping = () => <Carousel loop />;
export const OneColor = () => <Carousel activeDotColor="black19s" loop />;
export const TwoItems = () => <Carousel data={GREYS.slice(0, 2)} loop />;
export const OneItem = () => <Carousel data={GREYS.slice(0, 1)} loop />;
export const Empty = () => <Carousel data={[]} />;

/**
 * The items are the numbers 0 to 59. String turns each into its key and ignores further arguments.
 */
export const Vertical = () => (
  <MKFlatList
    containerStyle={{ flex: 1 }}
    data={Array.from({ length: 60 }, (_, index) => index)}
    keyExtractor={String}
    renderItem={({ item }) => <MKText pAllpx={16} text={`Row ${item}`} />}
    showDivider
  />
);
