import { useEffect, useEffectEvent, useState } from 'react';

import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { ProductListContext } from '@/catalog/contexts';
import { useTrackProductListView } from '@/catalog/viewHistory/hooks';
import { MKContainer } from '@/components/atoms/MKContainer';
import { TabBodyScroller } from '@/components/organisms/tabPager/TabBodyScroller';
import { useRootRoute } from '@/navigation/screenNavigation';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';

import { ProductList } from '../list/ProductList';
import type { InitialChoice } from '../list/useListing';
import type { ScreenArea } from '../options/OptionsScroller';
import { useHideSaveBanner } from '../savedSearches/hooks';
import { SavedBanner } from '../savedSearches/SavedBanner';

type Route = { categoryId?: number; categoryName: string; slug?: string };

/** The products of a category, or those of its sub-categories in tabs. */
export function ProductListingsScreen() {
  const { params } = useRootRoute<'ProductListingsScreen'>();
  const { categoryId, categoryName, slug, childrenCategories, startingIndex } = params;
  useReportListView(params);
  useHideSaveBanner();

  const choice = {
    initialSelectedFilters: params.selectedFilters,
    initialFilters: params.filterData,
    initialSelectedSort: params.selectedSort,
    initialActiveGenderSizeScale: params.activeGenderSizeScale,
  };
  const renderLists = () => {
    if (slug) return <ProductList {...choice} hideSaveThisSearch nameOfSlug={categoryName} slug={slug} />;
    if (childrenCategories) {
      return <ChildListings categories={childrenCategories} choice={choice} startingIndex={startingIndex} />;
    }
    if (categoryId === undefined) {
      throw new Error(
        'Must pass in categoryId as a nav param if navigating to ProductListingsScreen without the `childrenCategories` nav param.',
      );
    }
    return <ProductList {...choice} category={{ id: categoryId, name: categoryName }} hideSaveThisSearch />;
  };
  // A new key resets filters and sort order when the screen shows another list.
  const listId = slug ?? categoryId ?? childrenCategories?.map(({ id }) => id).join();
  return (
    <ProductListContext value="ProductListingsScreen">
      <MKContainer key={listId}>{renderLists()}</MKContainer>
    </ProductListContext>
  );
}

/** Once for each listing that the screen shows. */
function useReportListView({ categoryId, categoryName, slug }: Route) {
  const trackListView = useTrackProductListView();
  const report = useEffectEvent(() => {
    const listingId = categoryId || slug;
    if (!listingId) return;
    const item_list_id = String(listingId);
    void safelyLogFirebase(
      () => firebaseAnalytics.logViewItemList({ item_list_id, item_list_name: categoryName }),
      'logViewItemList',
    );
    trackListView({
      ...(categoryId ? { categoryId: item_list_id } : { categorySlug: slug }),
      label: categoryName,
    });
  });
  useEffect(() => report(), [categoryId, categoryName, slug]);
}

type Props = {
  categories: readonly { id: number; name: string }[];
  startingIndex?: number;
  choice: InitialChoice;
};

const TAB_MARGIN = 24;

/** The products of each category in a tab of its own. */
function ChildListings({ categories, startingIndex, choice }: Props) {
  /** The area of the options bar, where a drag scrolls the bar and doesn't change the tab. */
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
