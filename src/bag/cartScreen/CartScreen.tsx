import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { LoginModal } from '@/account/login/LoginModal';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { FullError } from '@/components/molecules/errors/FullError';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { CNPrivacyTACModal } from '@/components/organisms/modals/CNPrivacyTACModal';
import { useTrueAfter } from '@/hooks/timers';

import { useBagCount, useBagError, useFetchBagDetails, useIsBagKnown, useIsBagLoading } from '../hooks';
import { CartSizePopUp, useEditSizeInCartEffect } from './CartSizePopUp';
import { describeMissingSizes } from '../wishlistTiles/useWishlistSizeChoice';
import { BagContent } from './BagContent';
import { CartButtons } from './CartButtons';
import { useBagFailureBanner } from './useBagFailureBanner';
import { useCheckout } from './useCheckout';
import { useProductsOfBag } from './useProductsOfBag';
import { useReportBagView } from './useReportBagView';

/**
 * How long, in ms, the bag may be unknown without being fetched. After a login in another browser tab, that one fetches
 * it.
 */
const LONGEST_PAUSE = 1500;

/** The bag: what is in it, what can be changed, what it costs, and the way to checkout. */
export function CartScreen() {
  const isFocused = useIsFocused();
  const isKnown = useIsBagKnown();
  const isLoading = useIsBagLoading();
  const hasError = !!useBagError();
  const isStalled = useTrueAfter(LONGEST_PAUSE, !isKnown && !isLoading);
  const bagHasItems = useBagCount() > 0;
  const { refetchBagDetailsSync } = useFetchBagDetails();
  const { setFlashBannerProps, bannerProps } = useBagFailureBanner();
  const checkout = useCheckout(setFlashBannerProps);
  const { isEditSizePopUpVisible, setIsEditSizePopUpVisible, itemIdBeingEdited, setItemIdBeingEdited } =
    useEditSizeInCartEffect();

  useReportBagView(isFocused);
  useProductsOfBag();
  useEffect(() => {
    if (isFocused) refetchBagDetailsSync();
    else setIsEditSizePopUpVisible(false);
  }, [isFocused, refetchBagDetailsSync, setIsEditSizePopUpVisible]);

  const renderBag = () => {
    if (!isKnown && (hasError || isStalled)) {
      return <FullError handlePressFromError={refetchBagDetailsSync} />;
    }
    if (!isKnown) return <FullHeightLoading />;
    return (
      <>
        <FlashBanner {...bannerProps} useDefaultPaddingV />
        <BagContent
          setFlashBannerProps={setFlashBannerProps}
          setItemIdBeingEdited={setItemIdBeingEdited}
          setLoginModalVisibility={checkout.askForLogin}
        />
        <CartButtons
          isApplePayLoading={checkout.isApplePayProcessing}
          isFailureShown={bannerProps.visible}
          onApplePayPress={checkout.handleApplePayPress}
          onCheckoutPress={checkout.handleCheckoutPress}
        />
      </>
    );
  };
  return (
    <MKContainer>
      {renderBag()}
      <CartSizePopUp
        isVisible={isEditSizePopUpVisible}
        itemId={itemIdBeingEdited}
        onFailure={line => setFlashBannerProps({ visible: true, text: describeMissingSizes(line) })}
        toggleVisibility={setIsEditSizePopUpVisible}
      />
      <LoginModal
        onLoginOrCreateAccount={bagHasItems ? checkout.proceedToCheckout : undefined}
        onRequestClose={checkout.closeQuestion}
        renderedByScreen="CART"
        visible={checkout.question === 'login'}
      />
      <CNPrivacyTACModal
        onAgreePress={checkout.acceptPrivacy}
        onDisagreePress={checkout.closeQuestion}
        onRequestClose={checkout.closeQuestion}
        visible={checkout.question === 'privacy'}
      />
    </MKContainer>
  );
}
