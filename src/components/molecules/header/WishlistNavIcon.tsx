import { StyleSheet } from 'react-native';

import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { homeTabTexts } from '@/localization/texts/homeTabTexts';
import { useStoreSelector } from '@/store/hooks';
import { convertWidth } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { createHitSlopSq } from '@/styles/records';

import { isWishlistEnabled } from './isWishlistEnabled';
import { getHeaderSources } from './headerSources';
import { headerStyles, SPINNER } from './styles';
import { useAppNavigation } from './useAppNavigation';

/** The heart with the number of favourites. */
export const WishlistNavIcon = () => (isWishlistEnabled() ? <Heart /> : null);

function Heart() {
  const { getWishlistCount, getIsWishlistLoading } = getHeaderSources();
  const count = useStoreSelector(getWishlistCount);
  const isLoading = useStoreSelector(getIsWishlistLoading);
  const { navigate } = useAppNavigation();

  return (
    <OpTouch
      alignSelf="center"
      hitSlop={HIT_SLOP}
      mRpx={DEFAULT_PAD_HORIZONTAL}
      onPress={() => navigate('FavoritesScreen', { shouldFocusWishlist: true })}>
      {isLoading && <LoadingSpinner dimensions={SPINNER} style={headerStyles.spinner} />}
      {count > 0 && !isLoading && (
        <MKView backgroundColor="black" style={styles.badge}>
          <MKText color="white" size={8} text={count} textAlign="center" />
        </MKView>
      )}
      <MKImage
        accessibilityLabel={homeTabTexts.FavoritesScreen}
        dimensions={ICON}
        image="heartEmpty"
        resizeMode="contain"
        tintColor="gray101s"
      />
    </OpTouch>
  );
}

const ICON = { width: convertWidth(23), height: (convertWidth(23) * 6) / 7 };
const HIT_SLOP = createHitSlopSq(15);

const styles = StyleSheet.create({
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
});
