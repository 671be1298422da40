import { StyleSheet, View } from 'react-native';

import { ReferAFriendBanner } from '@/browse/grid/ReferAFriendBanner';
import { DYRecommendations } from '@/catalog/recommendations/DYRecommendations';
import { ProductSetSideScroller } from '@/catalog/scrollers/ProductSetSideScroller';
import { productSetSideScroller } from '@/elementIds';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { HomeScreenAnnouncement } from './HomeScreenAnnouncement';
import { HomeScreenCarousel } from './HomeScreenCarousel';
import { HomeScreenPromoBlock } from './HomeScreenPromoBlock';
import type { HomeModule } from './homeModules';
import { RecentlyViewedHorizontalScroller } from './RecentlyViewedHorizontalScroller';

/** Renders one module of the home tab. */
export function renderContentItems({ item, index }: { item: HomeModule; index: number }) {
  switch (item.name) {
    case 'announcement':
      return <HomeScreenAnnouncement announcement={item} />;
    case 'productSetScroller':
      return (
        <View style={styles.row}>
          <ProductSetSideScroller
            canViewMore={item.canViewMore}
            maxToRenderPerBatch={2}
            slugOrId={item.setId}
            testID={productSetSideScroller.scroller(index)}
            title={item.title}
            titleType="gray"
            windowSize={3}
          />
        </View>
      );
    case 'carousel':
      return item.slides.length > 0 && <HomeScreenCarousel slides={item.slides} />;
    case 'promoBlock':
      return (
        <HomeScreenPromoBlock
          eyebrow={item.eyebrow}
          headline={item.headline}
          image={item.image}
          style={styles.block}
          url={item.url}
        />
      );
    case 'mobileReferAFriendBanner':
      return (
        <ReferAFriendBanner
          body={item.body}
          image={item.image}
          source={item.source}
          style={styles.row}
          title={item.title}
        />
      );
    case 'mobileRecentlyViewed':
      return <RecentlyViewedHorizontalScroller title={item.title} />;
    case 'dyCampaign':
      if (item.type !== 'HOMEPAGE' || !getIsFeatureFlagEnabled('enableHomeRecommendations')) return null;
      return (
        <View style={styles.row}>
          <DYRecommendations selector={item.selector} shouldRenderHomeCarousel type={item.type} />
        </View>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  block: { backgroundColor: Colors.white, marginBottom: DEFAULT_PAD_VERTICAL },
  row: { marginBottom: DEFAULT_PAD_VERTICAL / 2 },
});
