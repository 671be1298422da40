import { MKBanners } from '@/components/atoms/MKBanners';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';
import { useIsUserLoggedIn } from '@/session/hooks';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { useNumberOfItemsInWishlist } from '../wishlist/hooks';

type Props = { onLoginPress: () => void };

/** Asks a guest to log in, above all when there is something to lose. */
export function GuestWishlistLogin({ onLoginPress }: Props) {
  const count = useNumberOfItemsInWishlist();
  return (
    <MKView alignItems="center" pVpx={DEFAULT_PAD_VERTICAL} useDefaultPadX>
      {count > 0 && (
        <MKText mBpx={12} size={3} text={wishlistTexts.dontLoseYourWishlist} textAlign="center" />
      )}
      <MKButton onPress={onLoginPress} text={accountScreenRowTexts.login} useDefaults width="40%" />
    </MKView>
  );
}

/** Where the favourites would be: what they are for, and a way on. */
export function EmptyWishlistHeading({ onLoginPress }: Props) {
  const isLoggedIn = useIsUserLoggedIn();
  return (
    <>
      <MKView pTpx={2 * DEFAULT_PAD_VERTICAL} pBpx={DEFAULT_PAD_VERTICAL} useDefaultPadX>
        <MKText hOrP="h" size={5} text={wishlistTexts.emptyWishlistTitle} textAlign="center" />
        <MKText
          color="gray101s"
          mTpx={12}
          text={isLoggedIn ? wishlistTexts.emptyRegisteredWishlist : wishlistTexts.emptyGuestWishlist}
          textAlign="center"
        />
      </MKView>
      {isLoggedIn ? <MKBanners /> : <GuestWishlistLogin onLoginPress={onLoginPress} />}
    </>
  );
}
