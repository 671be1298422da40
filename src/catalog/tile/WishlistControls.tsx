import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { useIsBagItemByProductIdLoading } from '@/bag/hooks';
import { useIsAnyWishlistProductFetchingDetails, useIsWishlistItemLoading } from '@/bag/wishlist/hooks';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { commonTexts } from '@/localization/texts/commonTexts';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { createHitSlop } from '@/styles/records';

import { AddToCartButton } from '../addToCart/AddToCartButton';
import {
  getProductScaleAbbreviation,
  getSizeToDisplayForWishlistItem,
  getValueOfProductListItemAttribute,
} from '../model/sizes';
import type { WishlistLine } from '../model/types';
import { useIsProductLoading } from '../products/hooks';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '../sizes/hooks';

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
        />
      </MKView>
    </MKView>
  );
}

type SizeProps = { product: WishlistLine; handleSelectSizePress: () => void };

const ACTION = { color: 'red', size: 5, textTransform: 'uppercase' } as const;

/** As far as the price above and the button below leave room. */
const HIT_SLOP = createHitSlop(12, 15, 8, 15);

/** The size of a wishlist line, and the way to another one. */
const SelectSizeUI = memo(function SelectSizeUI({ product, handleSelectSizePress }: SizeProps) {
  const { productId, categories } = product;
  const { sizeScaleData } = useSizeScale(productId, categories);
  const sizeDescription = getSizeToDisplayForWishlistItem(product) ?? '';
  const { sizeDescriptionWithLabelToDisplay: label } = useSizeDescriptionWithLocaleContext({
    productId,
    // Before the product's details are known, the line itself tells the scale of its size.
    sizeScaleAbbreviation:
      getProductScaleAbbreviation(product) ||
      getValueOfProductListItemAttribute(product, 'ScaleAbbreviation'),
    sizeDescription,
    sizeId: getValueOfProductListItemAttribute(product, 'Size'),
    sizeScaleData,
  });
  const isLineLoading = useIsWishlistItemLoading(productId);
  const isProductLoading = useIsProductLoading(productId);
  const isBeingAdded = useIsBagItemByProductIdLoading(productId);
  const isAnyFetching = useIsAnyWishlistProductFetchingDetails();

  if (isLineLoading || isProductLoading) return <LoadingSpinner size="small" />;
  const hasSize = Boolean(sizeDescription && label);
  return (
    <OpTouch
      disabled={isAnyFetching || (hasSize && isBeingAdded)}
      flexDirection="row"
      hitSlop={HIT_SLOP}
      onPress={handleSelectSizePress}
      overrideOpacity
      pVpx={4}>
      {hasSize && (
        <>
          <MKText size={5} text={label} />
          <MKText mHpx={5} size={5} text="|" />
        </>
      )}
      <MKText {...ACTION} text={hasSize ? commonTexts.edit : shopPDPTexts.selectASize} />
    </OpTouch>
  );
});

const styles = StyleSheet.create({
  controls: { alignItems: 'center', flexGrow: 1, minWidth: 2 * DEFAULT_PAD_HORIZONTAL },
  /** As wide as the tile, whatever the button says. */
  bottom: { alignSelf: 'stretch', flexGrow: 1, justifyContent: 'flex-end', paddingTop: 8 },
});
