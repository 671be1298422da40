import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { logEvent } from '@/analytics/events';
import { ProductTileContext } from '@/catalog/contexts';
import { useDYBelowFoldTapContext } from '@/catalog/scrollers/DYBelowFoldProvider';
import { ProductSideScroller } from '@/catalog/scrollers/ProductSideScroller';
import { SeeMoreFooter } from '@/catalog/scrollers/SideScroller';
import { useRecentlyViewedProducts } from '@/catalog/viewHistory/hooks';
import { commonTexts } from '@/localization/texts/commonTexts';
import { rootNavigate } from '@/navigation/rootNavigation';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

const LONGEST_ROW = 10;

/** The products that the shopper has looked at last. Without any there is no row. */
export const RecentlyViewedHorizontalScroller = memo(function RecentlyViewedHorizontalScroller({
  title,
}: {
  title: string;
}) {
  const products = useRecentlyViewedProducts(LONGEST_ROW);
  const { dyBelowFoldTapEvent } = useDYBelowFoldTapContext();
  if (products.length === 0) return null;

  const openAll = () => {
    logEvent('recentlyViewedListingTap');
    dyBelowFoldTapEvent('Product Set');
    rootNavigate('RecentlyViewedProductListScreen');
  };
  return (
    <ProductTileContext value="Recently Viewed">
      <ProductSideScroller
        data={products}
        ListFooterComponent={<SeeMoreFooter onPress={openAll} />}
        opTouchProps={{ onPress: openAll }}
        style={styles.row}
        title={title || commonTexts.recentlyViewed}
        titleType="gray"
        windowSize={3}
      />
    </ProductTileContext>
  );
});
RecentlyViewedHorizontalScroller.displayName = 'RecentlyViewedHorizontalScroller';

const styles = StyleSheet.create({ row: { marginBottom: DEFAULT_PAD_VERTICAL / 2 } });
