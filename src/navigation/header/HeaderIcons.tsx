import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { useBagCount, useIsBagLoading } from '@/bag/hooks';
import { getBagSummary } from '@/bag/slice';
import { useIsWishlistLoading, useNumberOfItemsInWishlist } from '@/bag/wishlist/hooks';
import { useToggleSearchVisibility } from '@/browse/search/hooks';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { iconsAndImages } from '@/elementIds';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { useIsSlow } from '@/hooks/timers';
import { homeTabTexts } from '@/localization/texts/homeTabTexts';
import { getStoreState } from '@/store/getStore';
import { convertWidth } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { createHitSlop, createHitSlopSq } from '@/styles/records';

import { getCurrentRouteName, rootNavigate } from '../rootNavigation';

/** Headers show the heart. The flag can change during a run, so it is read at every render. */
export const isWishlistEnabled = () => getIsFeatureFlagEnabled('enableWishlist');

interface SearchProps {
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Opens the search. */
export function Search({ disabled, style }: SearchProps) {
  const toggleSearch = useToggleSearchVisibility();
  return (
    <OpTouch
      disabled={disabled}
      hitSlop={SEARCH_HIT_SLOP}
      onPress={() => toggleSearch()}
      style={[styles.search, style]}
      testID={iconsAndImages.byImage('blackSearch')}>
      <MKImage image="blackSearch" resizeMode="contain" size={20} tintColor="gray101s" />
    </OpTouch>
  );
}

/** Above an icon whose number is being fetched. */
const CountSpinner = () => <LoadingSpinner dimensions={SPINNER} style={styles.spinner} />;

export interface BagProps {
  cartTextTestID?: string;
  cartBtnTestID?: string;
  disabled?: boolean;
}

/** The bag with the number of its items. */
export function Bag({ cartTextTestID, cartBtnTestID, disabled }: BagProps) {
  const count = useBagCount();
  const isSlow = useIsSlow(useIsBagLoading());

  const openBag = () => {
    const summary = getBagSummary(getStoreState().bag);
    logEventWithParams('cartIconTap', {
      currentScreen: getCurrentRouteName(),
      subTotal: summary?.formattedSubTotalAmount ?? '',
      discount: summary?.formattedTotalDiscount ?? '',
    });
    rootNavigate('CartScreen');
  };

  return (
    <OpTouch
      disabled={disabled}
      hitSlop={BAG_HIT_SLOP}
      onPress={openBag}
      style={styles.bag}
      testID={cartBtnTestID}>
      {isSlow && <CountSpinner />}
      <MKText
        allowFontScaling={false}
        color="gray101s"
        size={6}
        style={styles.bagCount}
        testID={cartTextTestID}
        text={count}
        textAlign="center"
      />
      <MKImage dimensions={BAG} image="bag" resizeMode="contain" tintColor="gray101s" />
    </OpTouch>
  );
}

/** The heart with the number of favourites. */
export const WishlistNavIcon = () => (isWishlistEnabled() ? <Heart /> : null);

function Heart() {
  const count = useNumberOfItemsInWishlist();
  const isSlow = useIsSlow(useIsWishlistLoading());
  return (
    <OpTouch
      alignSelf="center"
      hitSlop={HEART_HIT_SLOP}
      mRpx={DEFAULT_PAD_HORIZONTAL}
      onPress={() => rootNavigate('FavoritesScreen', { shouldFocusWishlist: true })}>
      {isSlow && <CountSpinner />}
      {count > 0 && !isSlow && (
        <MKView backgroundColor="black" style={styles.badge}>
          <MKText color="white" size={8} text={count} textAlign="center" />
        </MKView>
      )}
      <MKImage
        accessibilityLabel={homeTabTexts.FavoritesScreen}
        dimensions={HEART}
        image="heartEmpty"
        resizeMode="contain"
        tintColor="gray101s"
      />
    </OpTouch>
  );
}

const BAG = { width: convertWidth(18), height: (convertWidth(18) * 60) / 49 };
const HEART = { width: convertWidth(23), height: (convertWidth(23) * 6) / 7 };
const SPINNER = { width: 10, height: 10 } as const;

const SEARCH_HIT_SLOP = createHitSlop(10, DEFAULT_PAD_HORIZONTAL, 10, 0);
const BAG_HIT_SLOP = createHitSlop(10, 20, 10, 0);
const HEART_HIT_SLOP = createHitSlopSq(15);

const styles = StyleSheet.create({
  /** Extends the press area of the search up to the heart beside it. */
  search: { justifyContent: 'center', marginRight: DEFAULT_PAD_HORIZONTAL, zIndex: 1 },
  bag: { justifyContent: 'center' },
  bagCount: { alignSelf: 'center', bottom: BAG.height * 0.107, position: 'absolute', zIndex: 1 },
  badge: {
    alignItems: 'center',
    borderRadius: 7.5,
    height: 15,
    justifyContent: 'center',
    position: 'absolute',
    right: -6,
    top: -6,
    width: 15,
    zIndex: 1,
  },
  spinner: { alignSelf: 'center', position: 'absolute', top: -15 },
});
