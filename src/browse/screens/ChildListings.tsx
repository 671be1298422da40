import { useState } from 'react';

import { TabBodyScroller } from '@/components/organisms/tabPager/TabBodyScroller';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';

import { ProductList } from '../list/ProductList';
import type { InitialChoice } from '../list/useListing';
import type { ScreenArea } from '../options/OptionsScroller';
import { SavedBanner } from '../savedSearches/SavedBanner';

type Props = {
  categories: readonly { id: number; name: string }[];
  startingIndex?: number;
  choice: InitialChoice;
};

const TAB_MARGIN = 24;

/** The products of each category in a tab of its own. */
export function ChildListings({ categories, startingIndex, choice }: Props) {
  /** Where a drag moves the options and not the tabs. */
  const [optionsArea, setOptionsArea] = useState<ScreenArea>();
  return (
    <>
      {IOS && <SavedBanner />}
      <TabBodyScroller
        activeColors={categories.map(() => Colors.red)}
        bodyPanLayoutConstraints={optionsArea}
        content={categories}
        inactiveColors={categories.map(() => Colors.steel)}
        renderBodyItem={({ item: { id, name }, renderNull }) =>
          !renderNull && (
            <ProductList
              {...choice}
              category={{ id, name }}
              hideSaveThisSearch
              setBodyPanLayoutConstraints={setOptionsArea}
            />
          )
        }
        startingIndex={startingIndex}
        tabMarginHorizontal={TAB_MARGIN}
        titles={categories.map(({ name }) => name)}
      />
    </>
  );
}
