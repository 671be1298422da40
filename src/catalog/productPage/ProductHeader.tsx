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
  product?: ProductDetails;
  isSlideshowVisible?: boolean;
  closeSlideshow?: () => void;
  disabled?: boolean;
  setFlashBannerProps?: SetFlashBannerProps;
};

const BAG = ['bag'] as const;

/**
 * Sets the page's header: share and bag, and over the slideshow nothing but the way out of it. It renders
 * nothing itself; as a component of its own it spares the page a render whenever the focus changes.
 */
export function ProductHeader({
  product,
  isSlideshowVisible,
  closeSlideshow,
  disabled,
  setFlashBannerProps,
}: Props) {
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
