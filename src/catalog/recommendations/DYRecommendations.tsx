import { memo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ListRenderItemInfo } from 'react-native';

import type { DYPageType } from '@/analytics/personalisation/types';
import { MKHeading } from '@/components/atoms/MKHeading';
import { cartTexts } from '@/localization/texts/cartTexts';

import { ProductTileContext } from '../contexts';
import { getProductId, productKeyExtractor } from '../model/identity';
import type { TileSize } from '../model/images';
import type { ProductDetails } from '../model/types';
import { GAP, ScrollerPlaceholder, SideScroller } from '../scrollers/SideScroller';
import { ProductTile } from '../tile/ProductTile';
import { getCampaignIds, useQueryDYRecommendations } from './useQueryDYRecommendations';

/** The names under which tests know the two forms, in their old spelling. */
export const TEST_IDS = {
  dy_old_carousel: 'DY-Recommendations-Old-Carousel',
  dy_home_carousel: 'DY-Recommendations-Home-Carouse',
} as const;

type Props = {
  type: DYPageType;
  /** The campaign's name. Without one nothing is shown. */
  selector: string;
  /** What the page shows, such as ids of products. */
  data?: string[];
  shouldRenderHomeCarousel?: boolean;
};

/** A row of products that a campaign recommends. It renders nothing if there are none. */
export const DYRecommendations = memo(function DYRecommendations({
  type,
  selector,
  data,
  shouldRenderHomeCarousel = false,
}: Props) {
  const { screenContent, DYRecs, dataToDisplay } = useQueryDYRecommendations(type, selector, data);
  if (!screenContent || !DYRecs) return null;
  if (!dataToDisplay) return <ScrollerPlaceholder size={shouldRenderHomeCarousel ? 'BIG' : 'NORMAL'} />;
  if (dataToDisplay.length === 0) return null;

  const title = DYRecs.title || cartTexts.youMayAlsoLike;
  const renderTile =
    (size: TileSize) =>
    ({ item }: ListRenderItemInfo<ProductDetails>) => (
      <ProductTile dyIds={getCampaignIds(screenContent, getProductId(item))} product={item} size={size} />
    );

  if (shouldRenderHomeCarousel) {
    return (
      <ProductTileContext value="HomeScreen">
        <SideScroller
          data={dataToDisplay}
          keyExtractor={productKeyExtractor}
          renderItem={renderTile('BIG')}
          testID={TEST_IDS.dy_home_carousel}
          title={title}
          titleType="gray"
        />
      </ProductTileContext>
    );
  }
  return (
    <View>
      <MKHeading titleType="gray">{title}</MKHeading>
      <ProductTileContext value="Cart Recommendations">
        <FlatList
          contentContainerStyle={styles.tiles}
          data={dataToDisplay}
          horizontal
          initialNumToRender={3}
          keyExtractor={productKeyExtractor}
          renderItem={renderTile('NORMAL')}
          showsHorizontalScrollIndicator={false}
          testID={TEST_IDS.dy_old_carousel}
        />
      </ProductTileContext>
    </View>
  );
});

const styles = StyleSheet.create({ tiles: { columnGap: GAP, padding: GAP } });
