import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { useProductTileScreenContext } from '@/catalog/contexts';
import type { Product } from '@/catalog/model/types';
import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { cartTexts } from '@/localization/texts/cartTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { convertWidth } from '@/styles/dimensions';
import { createHitSlopSq } from '@/styles/records';

import { useWishlistFailureAlert, useWishlistItemDetails } from './hooks';
import { usePostOrDeleteWishlistItem } from './usePostOrDeleteWishlistItem';

type WishlistIconProps = {
  productId: number;
  merchantId: number;
  product: Product;
  style?: StyleProp<ViewStyle>;
};

/** The heart of a product: a press puts the product into the wishlist or takes it out. */
export const WishlistIcon = memo(function WishlistIcon(props: WishlistIconProps) {
  const context = useProductTileScreenContext();
  const isShown = getIsFeatureFlagEnabled('enableWishlist') && context !== 'CartWishlist';
  return isShown ? <Heart {...props} screenContext={context ?? 'Listing'} /> : null;
});

function Heart({
  productId,
  merchantId,
  product,
  screenContext,
  style,
}: WishlistIconProps & { screenContext: string }) {
  const { isInWishlist, isLoading } = useWishlistItemDetails(productId);
  const toggle = usePostOrDeleteWishlistItem({ productId, merchantId, product, screenContext });
  const setAlertProps = useSetAlertProps();
  useWishlistFailureAlert(productId);

  const handlePress = () => {
    if (isLoading) return;
    try {
      toggle();
    } catch {
      setAlertProps(errorTexts.wishlistMaxReached);
    }
  };

  return (
    <OpTouch
      accessibilityLabel={isInWishlist ? cartTexts.itemInFavorites : cartTexts.moveToFavorites}
      hitSlop={HIT_SLOP}
      onPress={handlePress}
      style={[styles.touchable, style]}>
      <MKImage
        animation={isLoading ? HEARTBEAT : undefined}
        dimensions={HEART}
        duration={750}
        image={isInWishlist ? 'heartFilled' : 'heartEmpty'}
        iterationCount="infinite"
        resizeMode="contain"
        useAnimatable
        useNativeDriver
      />
    </OpTouch>
  );
}

const HIT_SLOP = createHitSlopSq(15);
const HEART = { width: convertWidth(24), height: convertWidth(20) };
const HEARTBEAT = { 0: { scale: 1 }, 0.5: { scale: 0.7 }, 1: { scale: 1 } };

const styles = StyleSheet.create({
  touchable: { alignSelf: 'flex-end', zIndex: 2 },
});
