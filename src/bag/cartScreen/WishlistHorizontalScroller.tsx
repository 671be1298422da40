import { FlatList, StyleSheet } from 'react-native';

import { ProductTileContext } from '@/catalog/contexts';
import { MKHeading } from '@/components/atoms/MKHeading';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useIsUserLoggedIn } from '@/session/hooks';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { useNumberOfItemsInWishlist, useRenewWishlist, useWishlistItems } from '../wishlist/hooks';
import { useWishlistSizeChoice } from '../wishlistTiles/useWishlistSizeChoice';
import { WishlistItem } from '../wishlistTiles/WishlistItem';

const MOST_SHOWN = 10;

export type WishlistHorizontalScrollerProps = {
  setFlashBannerProps: SetFlashBannerProps;
  setLoginModalVisibility: (isVisible: boolean) => void;
};

/** The latest favourites, ready to go into the bag. Guests without any are asked to log in. */
export function WishlistHorizontalScroller({
  setFlashBannerProps,
  setLoginModalVisibility,
}: WishlistHorizontalScrollerProps) {
  const navigation = useRootNavigation();
  const count = useNumberOfItemsInWishlist();
  const items = useWishlistItems();
  const isLoggedIn = useIsUserLoggedIn();
  const { chooseSizeOf, sizePopUp } = useWishlistSizeChoice(setFlashBannerProps);
  useRenewWishlist();
  if (!getIsFeatureFlagEnabled('enableWishlist') || (isLoggedIn && count === 0)) return null;

  return (
    <MKView>
      <MKHeading
        onPress={() => navigation.navigate('FavoritesScreen', { shouldFocusWishlist: true })}
        style={styles.heading}
        titleType="gray">
        {wishlistTexts.fromYourFavorites}
        <WishlistHeaderRight />
      </MKHeading>
      <ProductTileContext value="CartWishlist">
        <FlatList
          {...DEFAULT_SCROLL_VIEW_PROPS}
          contentContainerStyle={styles.tiles}
          data={items.slice(0, MOST_SHOWN)}
          horizontal
          initialNumToRender={3}
          keyExtractor={({ id }) => String(id)}
          ListEmptyComponent={<LoginInvitation onPress={() => setLoginModalVisibility(true)} />}
          renderItem={({ item, index }) => (
            <WishlistItem
              index={index}
              item={item}
              onSelectSizePress={chooseSizeOf}
              setFlashBannerProps={setFlashBannerProps}
            />
          )}
        />
      </ProductTileContext>
      {sizePopUp}
    </MKView>
  );
}

const WishlistHeaderRight = () => (
  <MKView alignItems="center" flexDirection="row">
    <MKText color="red" size={3} text={wishlistTexts.viewFavorites} />
    <MKImage
      accessible={false}
      image="grayRightArrow"
      mLpx={4}
      resizeMode="contain"
      size={12.5}
      tintColor="red"
    />
  </MKView>
);

const LoginInvitation = ({ onPress }: { onPress: () => void }) => (
  <MKView style={styles.invitation}>
    <MKText text={wishlistTexts.lookingForFavorites} textAlign="center" />
    <MKText
      color="red"
      pVpx={8}
      onPress={onPress}
      text={wishlistTexts.loginToYourAccount}
      textAlign="center"
      underline
    />
  </MKView>
);

const styles = StyleSheet.create({
  heading: {
    alignItems: 'center',
    columnGap: 8,
    flexDirection: 'row',
    // Large texts need two rows.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  invitation: { paddingVertical: 2 * DEFAULT_PAD_VERTICAL, width: WIDTH - 2 * DEFAULT_PAD_HORIZONTAL },
  tiles: {
    columnGap: DEFAULT_PAD_HORIZONTAL,
    minWidth: WIDTH,
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: DEFAULT_PAD_VERTICAL,
  },
});
