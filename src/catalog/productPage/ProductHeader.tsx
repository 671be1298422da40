/*
 * Builds the navigation options from the props and hands them to the root stack as an effect of
 * rendering. While the slideshow is open the left button closes it and the right side is empty;
 * otherwise the left side has its defaults and the right side has sharing and the bag.
 */
import { useMemo } from 'react';

import { makeNavLeftElement } from '@/components/molecules/header/NavLeftElement';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { cartScreen } from '@/elementIds';
import { makeNavRightContainer, NavRight } from '@/navigation/header/NavRight';
import { useRootStackSetOptions } from '@/navigation/useRootStackSetOptions';
import { COMMON_NAV_LEFT_PROPS } from '@/styles/headers';

import type { ProductDetails } from '../model/types';
import { ShareProduct } from '../share/ShareProduct';

type Props = {
  /**
   * Missing while there is nothing to share yet, as when the screen shows loading or an error.
   */
  product?: ProductDetails;
  isSlideshowVisible?: boolean;
  /**
   * Used only while the slideshow is open, when it replaces the usual action of the left button.
   */
  closeSlideshow?: () => void;
  disabled?: boolean;
  setFlashBannerProps?: SetFlashBannerProps;
};

/**
 * Kept outside the component, so that NavRight gets the same array each time.
 */
const BAG = ['bag'] as const;

/**
 * Sets the header of the page, which has only a close button while the slideshow is open. It renders nothing itself: as
 * a separate component it saves the page a render at every focus change.
 */
export function ProductHeader({
  product,
  isSlideshowVisible,
  closeSlideshow,
  disabled,
  setFlashBannerProps,
}: Props) {
  // The header elements are made anew only when a prop changes. Callers should pass stable
  // callbacks, or the options change with every render.
  const options = useMemo(
    () => ({
      title: '',
      headerLeft: makeNavLeftElement(
        isSlideshowVisible ? { ...COMMON_NAV_LEFT_PROPS, onPress: closeSlideshow } : {},
      ),
      headerRight: isSlideshowVisible
        ? () => null
        : makeNavRightContainer({
            children: (
              <>
                <ShareProduct
                  disabled={disabled}
                  product={product}
                  setFlashBannerProps={setFlashBannerProps}
                />
                <NavRight
                  cartBtnTestID={cartScreen.BTN('PDP')}
                  cartTextTestID={cartScreen.TEXT('PDP')}
                  disabled={disabled}
                  elementOrder={BAG}
                />
              </>
            ),
          }),
    }),
    [product, isSlideshowVisible, closeSlideshow, disabled, setFlashBannerProps],
  );
  useRootStackSetOptions(options);
  return null;
}
