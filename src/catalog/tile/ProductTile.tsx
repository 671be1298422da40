import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { BugsnagErrorBoundary } from '@/analytics/crashReports/Bugsnag';
import { useReportUserDYEngagement } from '@/analytics/personalisation/hooks';
import { WishlistIcon } from '@/bag/wishlist/WishlistIcon';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';

import { useProductTileScreenContext } from '../contexts';
import { getProductId, getProductMerchantId, getProductNameAndNickname } from '../model/identity';
import { getProductImages } from '../model/images';
import type { TileSize } from '../model/images';
import { isWishlistItem } from '../model/types';
import type { ListingEntry, ProductDetails, WishlistLine } from '../model/types';
import { useFetchOldDetails, useProductLabel } from '../products/hooks';
import { useDYBelowFoldTapContext } from '../scrollers/DYBelowFoldProvider';
import { PriceSection } from './PriceSection';
import { ProductBadge } from './ProductBadge';
import {
  BIG_IMAGE_WIDTH,
  getThumbnailUrl,
  IMAGE_WIDTH,
  productImageStyles,
  ProductThumbnail,
  SPACING,
} from './ProductThumbnail';
import { useProductTap } from './useProductTap';
import { WishlistControls } from './WishlistControls';

export type TileProduct = ListingEntry | ProductDetails | WishlistLine;

type ProductTileProps = {
  product: TileProduct;
  size?: TileSize;
  /** In place of opening the product's page. */
  onPress?: (productId: number) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Called with a wishlist line whose size is to be chosen. */
  onSelectSizePress?: (product: WishlistLine) => void;
  setFlashBannerProps?: SetFlashBannerProps;
  /** The place in a campaign that the product came from. */
  dyIds?: { decisionId: string; slotId: string };
};

function getTileImages(product: TileProduct, size: TileSize) {
  const images = getProductImages(product, size);
  return images.length > 0 ? images : getProductImages(product);
}

function Tile({
  product,
  size = 'NORMAL',
  onPress,
  style,
  testID,
  onSelectSizePress,
  setFlashBannerProps,
  dyIds,
}: ProductTileProps) {
  const context = useProductTileScreenContext();
  useFetchOldDetails(product);
  const label = useProductLabel(product);
  const images = useMemo(() => getTileImages(product, size), [product, size]);
  const { name, nickname } = getProductNameAndNickname(product);
  const isBig = size === 'BIG';
  const textSize = isBig ? 2 : 3;

  // Reports know the wishlist by the screen that it is on.
  const tapContext = context === 'Wishlist' ? 'FavoritesScreen' : context;
  const tapProduct = useProductTap(product, onPress, tapContext, getThumbnailUrl(images, size));
  const reportEngagement = useReportUserDYEngagement();
  const { dyBelowFoldTapEvent } = useDYBelowFoldTapContext();
  const handlePress = () => {
    if (dyIds) {
      const { decisionId, slotId } = dyIds;
      reportEngagement({
        engagements: [
          { type: 'CLICK', decisionId },
          { type: 'SLOT_CLICK', slotId },
        ],
      });
    }
    dyBelowFoldTapEvent('Product');
    tapProduct();
  };

  const hasWishlistControls =
    (context === 'Wishlist' || context === 'CartWishlist') &&
    isWishlistItem(product) &&
    getIsFeatureFlagEnabled('enableWishlist');

  return (
    <MKView style={[isBig ? styles.big : styles.normal, style]}>
      <OpTouch onPress={handlePress} style={styles.content} testID={testID}>
        <MKView style={styles.topRow}>
          <ProductBadge label={label?.name} size={size} />
        </MKView>
        <ProductThumbnail name={name} productImages={images} size={size} />
        <MKText numberOfLines={1} size={textSize} text={name} textAlign="center" />
        {!!nickname && (
          <MKText
            numberOfLines={1}
            size={textSize}
            text={`"${nickname}"`}
            textAlign="center"
            textTransform="capitalize"
          />
        )}
        <PriceSection nickname={nickname} product={product} productLabel={label} size={textSize} />
        {!nickname && <MKText size={textSize} text=" " />}
      </OpTouch>
      {/* Beside the touchable, not in it: each is a button of its own. */}
      <WishlistIcon
        merchantId={getProductMerchantId(product)}
        product={product}
        productId={getProductId(product)}
        style={isBig ? styles.heartOfBig : styles.heart}
      />
      {hasWishlistControls && (
        <WishlistControls
          onSelectSizePress={onSelectSizePress}
          product={product}
          setFlashBannerProps={setFlashBannerProps}
        />
      )}
    </MKView>
  );
}

/** The card through which a product appears in every list. One that can't be rendered doesn't take its list along. */
export const ProductTile = memo((props: ProductTileProps) => (
  <BugsnagErrorBoundary FallbackComponent={ProductTilePlaceholder}>
    <Tile {...props} />
  </BugsnagErrorBoundary>
));
ProductTile.displayName = 'ProductTile';

/** Room for the heart, which lies over the row's end. */
const HEART_WIDTH = convertWidth(24) + SPACING;

/** As many lines as a name, a nickname and a price take. */
const TEXTS = ' \n \n ';

/** The placeholder of a tile while its product loads, in the same size. */
export function ProductTilePlaceholder({ size }: { size?: TileSize }) {
  const isBig = size === 'BIG';
  return (
    <View style={isBig ? styles.big : styles.normal}>
      <View style={styles.topRow}>
        <ProductBadge size={size} />
      </View>
      <View style={isBig ? productImageStyles.bigImage : [productImageStyles.normalImage, styles.filled]} />
      <MKText size={isBig ? 2 : 3} text={TEXTS} />
    </View>
  );
}

export const styles = StyleSheet.create({
  big: { backgroundColor: Colors.white248s, maxWidth: BIG_IMAGE_WIDTH * 1.2, padding: SPACING },
  normal: { width: IMAGE_WIDTH * 1.1 },
  content: { alignItems: 'center' },
  topRow: {
    alignItems: 'center',
    alignSelf: 'stretch',
    flexDirection: 'row',
    marginBottom: SPACING,
    paddingRight: HEART_WIDTH,
  },
  heart: { position: 'absolute', right: 0, top: 0 },
  heartOfBig: { position: 'absolute', right: SPACING, top: SPACING },
  filled: { backgroundColor: Colors.white248s },
});
