import { memo, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { doAddFavorite } from '@/bag/addToBag/doAddFavorite';
import { useAddToCartPress } from '@/bag/addToBag/useAddToCartPress';
import { useIsCartItemLimitActiveAndCartExceedsLimit } from '@/bag/addToBag/useIsCartItemLimitActiveAndCartExceedsLimit';
import { useIsAnyWishlistProductFetchingDetails, useIsWishlistItemLoading } from '@/bag/wishlist/hooks';
import { MKButton } from '@/components/atoms/MKButton';
import type { MKButtonProps } from '@/components/atoms/MKButton';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { pdpScreen } from '@/elementIds';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { IOS } from '@/platform/device';
import { useStoreDispatch } from '@/store/hooks';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

import { useProductTileScreenContext } from '../contexts';
import { hasNotifyMeLabel } from '../model/labels';
import { isWishlistItem } from '../model/types';
import type { ProductDetails, ProductSize, SizeVariant, WishlistLine } from '../model/types';
import { useProductLabel } from '../products/hooks';
import { useChosenOffer } from './useChosenOffer';
import { useNotifyMe } from './useNotifyMe';

type AddToCartButtonProps = Omit<MKButtonProps, 'text' | 'onPress' | 'disabled'> & {
  product: ProductDetails | WishlistLine;
  /** The size chosen on the product page; a wishlist line brings its own. */
  selectedSizeId?: string;
  shouldForceDisable?: boolean;
  setFlashBannerProps?: SetFlashBannerProps;
  /** Asks the shopper for a size. */
  handleSelectSizePress?: () => void;
  hideSizeSelector?: () => void;
  /** Tells that the product is in the bag. By default the banner does. */
  onAdded?: () => void;
};

/**
 * Adds a product to the bag. Without a size it opens the sizes first, and for a sold-out size it offers a notification.
 */
export const AddToCartButton = memo(function AddToCartButton({
  product,
  selectedSizeId,
  shouldForceDisable = false,
  setFlashBannerProps,
  handleSelectSizePress,
  hideSizeSelector,
  onAdded,
  ...buttonProps
}: AddToCartButtonProps) {
  const {
    productId,
    chosenSize,
    areDetailsMissing,
    choice,
    sizeLabel,
    isProductLoading,
    isBeingAdded,
    isBagBusy,
  } = useChosenOffer(product, selectedSizeId);
  const context = useProductTileScreenContext();
  const isLineLoading = useIsWishlistItemLoading(productId);
  const isAnyFetching = useIsAnyWishlistProductFetchingDetails();
  const isWishlistBusy = isLineLoading || isProductLoading || isAnyFetching;

  const dispatch = useStoreDispatch();
  const addToCart = useAddToCartPress();
  const limit = useIsCartItemLimitActiveAndCartExceedsLimit({ isAddToCartButton: true });
  const { isSubcribingToNotify, handleNotifyMePress } = useNotifyMe({
    selection: chosenSize,
    product,
    setFlashBannerProps,
  });
  useLogSelectSize({
    productId,
    size: chosenSize,
    offer: choice.variant,
    label: sizeLabel.sizeDescriptionWithLabelToDisplay,
  });
  const isBackInStockProduct = hasNotifyMeLabel(useProductLabel(product));
  const isSoldOut = chosenSize && !choice.hasAvailableQuantity && !choice.isAllQuantityAccountedFor;

  // In the wishlist on the bag's page, a product that is already in the bag can't be added again.
  const isOncePerBag = context === 'CartWishlist';
  const isInCart = !choice.hasAvailableQuantity || (choice.isInBag && isOncePerBag);

  const tell = (text: string) => setFlashBannerProps?.({ visible: true, text });
  const tellOutcome = (isAdded?: boolean) => {
    // The bag's page shows by itself what has changed.
    if (isAdded === undefined || getCurrentRouteName() === 'CartScreen') return;
    if (isAdded && onAdded) onAdded();
    else tell(isAdded ? buttonTexts.addToCartSuccess : errorTexts.addToCartErr);
  };
  const addChosen = async () => {
    if (isWishlistItem(product)) {
      const outcome = await dispatch(doAddFavorite(product, { canRepeat: !isOncePerBag }));
      if (outcome !== 'not in stock') return outcome;
      handleSelectSizePress?.();
    } else if (chosenSize && choice.variant) {
      const status = choice.isInBag ? 'adding quantity' : 'posting';
      return addToCart({ selectedSize: chosenSize, variant: choice.variant, status, product });
    }
    return undefined;
  };
  const add = () => {
    hideSizeSelector?.();
    if (limit.isCartItemLimitActiveAndCartExceedsLimit) tell(limit.cartExceedsLimitText);
    else addChosen().then(tellOutcome, () => tell(errorTexts.addToCartErr));
  };

  if (isBackInStockProduct || isSoldOut) {
    const handlePress = () => {
      if (!chosenSize) {
        handleSelectSizePress?.();
        return;
      }
      hideSizeSelector?.();
      handleNotifyMePress();
    };
    return (
      <MKButton
        style={styles.addToCartButton}
        {...buttonProps}
        disabled={isSubcribingToNotify || shouldForceDisable}
        disableType={isSubcribingToNotify ? 'spin' : 'default'}
        isWaiting={isWishlistBusy}
        onPress={handlePress}
        testID={pdpScreen.GET_NOTIFIED}
        text={shopPDPTexts.getNotified}
      />
    );
  }

  if (!chosenSize && handleSelectSizePress) {
    return (
      <MKButton
        style={styles.addToCartButton}
        {...buttonProps}
        backgroundColor="red"
        disabled={isBeingAdded || shouldForceDisable}
        disableType={isBeingAdded ? 'spin' : 'default'}
        isWaiting={isWishlistBusy}
        onPress={areDetailsMissing ? add : handleSelectSizePress}
        testID={pdpScreen.ADD_TO_CART_BTN}
        text={shopPDPTexts.addToCart}
      />
    );
  }

  const isOnWishlistTile = context === 'Wishlist' || context === 'CartWishlist';
  return (
    <MKButton
      style={styles.addToCartButton}
      {...buttonProps}
      backgroundColor={sizeLabel.rawSizeDescription ? 'red' : 'gray204s'}
      disabled={!chosenSize || isInCart || isBeingAdded || shouldForceDisable}
      disableType={isBeingAdded ? 'spin' : 'default'}
      isWaiting={isBagBusy || (isOnWishlistTile && isWishlistBusy)}
      onPress={add}
      testID={pdpScreen.ADD_TO_CART_BTN}
      text={chosenSize && isInCart && !isBagBusy ? shopPDPTexts.inYourCart : shopPDPTexts.addToCart}
    />
  );
});

type Chosen = { productId: number; size?: ProductSize; offer?: SizeVariant; label: string };

/** Logs when the shopper changes from one size to another available one. */
function useLogSelectSize({ productId, size, offer, label }: Chosen) {
  const last = useRef(size);

  useEffect(() => {
    const previous = last.current;
    last.current = size;
    if (!previous || !size || previous === size || !offer) return;
    const values = stringifyObjectValues({
      number: productId,
      price: offer.formattedPrice,
      strikethrough_Price: offer.formattedPriceWithoutDiscount,
      size: label,
      in_stock: offer.quantity > 0,
    });
    logEventWithParams('selectSize', values);
  }, [productId, size, offer, label]);
}

export const styles = StyleSheet.create({
  addToCartButton: { borderRadius: IOS ? 2 : 0, paddingHorizontal: 5 },
  /** The row at the foot of the product page. */
  bottomOptionsContainer: { backgroundColor: 'white', flexDirection: 'row', justifyContent: 'space-evenly' },
});
