/*
 * Shows a pager with tabs over swipeable bodies. The titles double as the content, so each body
 * prints the title of its tab, and below it the tab last reported when a swipe completed.
 */
import { useState } from 'react';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { TabBodyScroller } from '@/components/organisms/tabPager/TabBodyScroller';
import { Colors } from '@/styles/colors';

export default { title: 'Kit/TabBodyScroller' };

const TITLES = ['Sneakers', 'Boots', 'Sandals and everything open', '运动鞋', 'Sale'];

/**
 * Both colour lists are mapped from the titles, which keeps one entry per tab for any number of
 * tabs. When the pager asks for renderNull, the body is left out.
 */
const Stage = ({ titles, startingIndex }: { titles: string[]; startingIndex?: number }) => {
  const [said, setSaid] = useState('');
  return (
    <TabBodyScroller
      activeColors={titles.map(() => Colors.red)}
      content={titles}
      inactiveColors={titles.map(() => Colors.steel)}
      onSwipeComplete={tab => setSaid(`Came to ${tab}`)}
      renderBodyItem={({ item, renderNull }) =>
        renderNull ? null : (
          <MKView alignItems="center" backgroundColor="white238s" flex={1} justifyContent="center">
            <MKText hOrP="h" size={5} text={item} />
            <MKText text={said} />
          </MKView>
        )
      }
      startingIndex={startingIndex}
      tabMarginHorizontal={24}
      titles={titles}
    />
  );
};

export const Normal = () => <Stage titles={TITLES} />;
/**
 * Index 2 of TITLES is the longest title, the third of five.
 */
export const StartsInTheMiddle = () => <Stage startingIndex={2} titles={TITLES} />;
export const OneTab = () => <Stage titles={TITLES.slice(0, 1)} />;
