import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { MKView } from '@/components/atoms/MKView';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { AddToCartButton } from '../addToCart/AddToCartButton';
import type { WishlistLine } from '../model/types';
import type { SetFlashBannerProps } from '../types';
import { SelectSizeUI } from './SelectSizeUI';

type Props = {
  product: WishlistLine;
  onSelectSizePress?: (product: WishlistLine) => void;
  setFlashBannerProps?: SetFlashBannerProps;
};

/** The size and the way into the bag, below the tile of a wishlist line. */
export function WishlistControls({ product, onSelectSizePress, setFlashBannerProps }: Props) {
  const selectSize = useCallback(() => onSelectSizePress?.(product), [onSelectSizePress, product]);
  return (
    <MKView style={styles.controls}>
      <SelectSizeUI handleSelectSizePress={selectSize} product={product} />
      <MKView style={styles.bottom}>
        <AddToCartButton
          handleSelectSizePress={selectSize}
          mBpx={10}
          product={product}
          setFlashBannerProps={setFlashBannerProps}
          useDefaultPadX
        />
      </MKView>
    </MKView>
  );
}

const styles = StyleSheet.create({
  controls: { alignItems: 'center', flexGrow: 1, minWidth: 2 * DEFAULT_PAD_HORIZONTAL },
  /** As wide as the tile, whatever the button says. */
  bottom: { alignSelf: 'stretch', flexGrow: 1, justifyContent: 'flex-end', paddingTop: 8 },
});
