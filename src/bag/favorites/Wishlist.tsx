import { useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { LoginModal } from '@/account/login/LoginModal';
import { ProductFlatList } from '@/browse/grid/ProductFlatList';
import { ErrorFetching } from '@/browse/list/ErrorFetching';
import { SearchResultsBox } from '@/browse/list/SearchResultsBox';
import { ProductTileContext } from '@/catalog/contexts';
import type { WishlistLine } from '@/catalog/model/types';
import { Divider } from '@/components/atoms/Divider';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useIsAtRest } from '@/hooks/timers';
import { useRefresh } from '@/hooks/useBusy';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { errorTexts } from '@/localization/texts/errorTexts';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';
import { useIsUserLoggedIn } from '@/session/hooks';
import { SharedStyles } from '@/styles/layout';

import {
  useFetchWishlist,
  useHasWishlistFailed,
  useIsWishlistKnown,
  useIsWishlistLoading,
  useNumberOfItemsInWishlist,
  useRenewWishlist,
  useWishlistItems,
} from '../wishlist/hooks';
import { useWishlistSizeChoice } from '../wishlistTiles/useWishlistSizeChoice';
import { WishlistItem } from '../wishlistTiles/WishlistItem';
import { EmptyWishlistHeading, GuestWishlistLogin } from './EmptyWishlistHeading';
import { FavoritesHeading } from './FavoritesHeading';

const TILES_AT_FIRST = 6;

/** The shopper's favourites, ready to go into the bag. */
export function Wishlist({ setFlashBannerProps }: { setFlashBannerProps: SetFlashBannerProps }) {
  const items = useWishlistItems();
  const count = useNumberOfItemsInWishlist();
  const isAtRest = useIsAtRest(items.length);
  const isLoggedIn = useIsUserLoggedIn();
  const isFocused = useIsFocused();
  const [isLoginVisible, setIsLoginVisible] = useState(false);
  const { chooseSizeOf, sizePopUp } = useWishlistSizeChoice(setFlashBannerProps);
  const { refresh, isRefreshing, isKnown, isLoading, hasError } = useRefreshableWishlist();

  useFnAfterValueBecomesTruthy(hasError, () => {
    if (isFocused && isKnown) {
      setFlashBannerProps({ visible: true, text: errorTexts.wishlistGenericError.subtitle });
    }
  });

  const renderItem = useCallback(
    ({ item, index }: { item: WishlistLine; index: number }) => (
      <ProductTileContext value="Wishlist">
        <WishlistItem
          index={index}
          item={item}
          onSelectSizePress={chooseSizeOf}
          setFlashBannerProps={setFlashBannerProps}
        />
      </ProductTileContext>
    ),
    [chooseSizeOf, setFlashBannerProps],
  );
  const askForLogin = () => setIsLoginVisible(true);

  const renderBody = () => {
    if (!isKnown && hasError) {
      return (
        <>
          <SearchResultsBox text={errorTexts.wishlistGenericError.subtitle} />
          <ErrorFetching hideSearchBox isRefreshing={isLoading} onRefresh={refresh} />
        </>
      );
    }
    if (!isKnown) return <FullHeightLoading />;
    return (
      <ProductFlatList
        contentContainerStyle={!isAtRest && SharedStyles.untouchable}
        data={items}
        initialNumToRender={TILES_AT_FIRST}
        ListEmptyComponent={<EmptyWishlistHeading onLoginPress={askForLogin} />}
        ListHeaderComponent={
          isLoggedIn || count === 0 ? undefined : (
            <>
              <GuestWishlistLogin onLoginPress={askForLogin} />
              <Divider />
            </>
          )
        }
        onRefresh={refresh}
        refreshing={isRefreshing}
        renderItem={renderItem}
      />
    );
  };
  return (
    <>
      <FavoritesHeading count={isKnown ? count : undefined} title={wishlistTexts.tabTitle} />
      {renderBody()}
      {sizePopUp}
      <LoginModal onRequestClose={() => setIsLoginVisible(false)} visible={isLoginVisible} />
    </>
  );
}

function useRefreshableWishlist() {
  const fetchWishlist = useFetchWishlist();
  const { isRefreshing, refresh } = useRefresh(fetchWishlist);
  useRenewWishlist();
  return {
    isRefreshing,
    refresh: () => void refresh(),
    isKnown: useIsWishlistKnown(),
    isLoading: useIsWishlistLoading(),
    hasError: useHasWishlistFailed(),
  };
}
