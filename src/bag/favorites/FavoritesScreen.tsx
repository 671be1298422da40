import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { MKContainer } from '@/components/atoms/MKContainer';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { MKTagTabs } from '@/components/molecules/tabs/MKTagTabs';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';
import { useHomeTabNavigation, useHomeTabsRootRoute } from '@/navigation/screenNavigation';

import { SavedSearches } from './SavedSearches';
import { Wishlist } from './Wishlist';

type Side = 'wishlist' | 'savedSearches';

/** Switches to the wishlist when a route parameter asks for it, and removes the parameter. */
function useWishlistRequest(showWishlist: () => void) {
  const { setParams } = useHomeTabNavigation();
  const { params } = useHomeTabsRootRoute<'FavoritesScreen'>();
  const isRequested = params?.shouldFocusWishlist === true;
  const [wasRequested, setWasRequested] = useState(false);
  if (isRequested !== wasRequested) {
    setWasRequested(isRequested);
    if (isRequested) showWishlist();
  }
  useEffect(() => {
    if (isRequested) setParams({ shouldFocusWishlist: false });
  }, [isRequested, setParams]);
}

/** The favourites tab: the wishlist and the saved searches. */
export function FavoritesScreen() {
  'use no memo'; // The tab is open as long as the app is, and reads the flag below each time.
  useIsFocused(); // Renders it when it comes into view.
  const { banner, setFlashBannerProps } = useFlashBanner();
  const [chosenSide, setChosenSide] = useState<Side>('wishlist');
  // The flag can change at any time. Without this check the shopper could be stuck on the wishlist.
  const hasWishlist = getIsFeatureFlagEnabled('enableWishlist');
  const side = hasWishlist ? chosenSide : 'savedSearches';

  useWishlistRequest(() => setChosenSide('wishlist'));

  const makeTag = (text: string, tagSide: Side) => ({
    text,
    isActive: side === tagSide,
    onPress() {
      performLayoutAnimation();
      setChosenSide(tagSide);
    },
  });
  return (
    <MKContainer>
      <FlashBanner {...banner} timeout={5000} useDefaultPaddingV />
      {hasWishlist && (
        <MKTagTabs
          rootStyle={styles.tabs}
          tagConfigs={[
            makeTag(wishlistTexts.tabTitle, 'wishlist'),
            makeTag(savedSearchesTexts.tabTitle, 'savedSearches'),
          ]}
        />
      )}
      {side === 'wishlist' ? <Wishlist setFlashBannerProps={setFlashBannerProps} /> : <SavedSearches />}
    </MKContainer>
  );
}

const styles = StyleSheet.create({ tabs: { columnGap: 12, justifyContent: 'center', paddingVertical: 12 } });
