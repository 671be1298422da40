import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { IconName } from '@/assets/icons';
import { useEditableProductListScreenContext } from '@/catalog/contexts';
import type { BagLine } from '@/catalog/model/types';
import { useProduct } from '@/catalog/products/hooks';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { cartTexts } from '@/localization/texts/cartTexts';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { getSquareDims } from '@/styles/dimensions';

import { useDeleteBagItem, useIsAnyBagItemLoading, useIsBagItemLoading } from '../hooks';
import { trackLine } from './trackLine';
import { useMoveToFavorites } from './useMoveToFavorites';

type ActionRowProps = {
  product: BagLine;
  setItemIdBeingEdited?: (itemId: string) => void;
  closeAllSwipeRows?: () => void;
};

type Action = 'editSize' | 'remove' | 'favorites';

/** The actions for one unit in the bag. Only one can run at a time, because each answer replaces the whole bag. */
export function ActionRow({ product, setItemIdBeingEdited, closeAllSwipeRows }: ActionRowProps) {
  const host = useEditableProductListScreenContext();
  // The pressed button of this row. Other units of the same line have their own rows, which must not show a spinner.
  const [pressed, setPressed] = useState<Action>();
  const isBagBusy = useIsAnyBagItemLoading();
  const isLineLoading = useIsBagItemLoading(product.id);
  const details = useProduct(product.productId);
  const deleteBagItem = useDeleteBagItem();
  const favorites = useMoveToFavorites(product);
  const isWaitingForSizes = pressed === 'editSize' && details.isLoading && !details.product;
  const isBusy = isLineLoading || favorites.isLoading || isWaitingForSizes;

  const remove = () => {
    closeAllSwipeRows?.();
    deleteBagItem(product).catch(() => undefined);
    trackLine('PRODUCT_REMOVED_FROM_CART', product, host);
  };
  const makeAction = (action: Action, run: () => void) => ({
    disabled: isBagBusy || isBusy,
    isSpinning: isBusy && pressed === action,
    onPress() {
      setPressed(action);
      run();
    },
  });
  return (
    <MKView style={styles.row}>
      <ActionRowItem
        {...makeAction('editSize', () => setItemIdBeingEdited?.(product.id))}
        icon="sizeRuler"
        text={cartTexts.editSize}
      />
      <ActionRowItem {...makeAction('remove', remove)} icon="closeX" text={cartTexts.remove} />
      {getIsFeatureFlagEnabled('enableWishlist') && (
        <ActionRowItem
          {...makeAction('favorites', favorites.press)}
          icon={favorites.isInWishlist ? 'heartFilled' : 'heartEmpty'}
          text={favorites.isInWishlist ? cartTexts.itemInFavorites : cartTexts.moveToFavorites}
        />
      )}
    </MKView>
  );
}

type ActionRowItemProps = {
  text: string;
  icon: IconName;
  onPress: () => void;
  disabled: boolean;
  isSpinning: boolean;
};

const ActionRowItem = ({ text, icon, onPress, disabled, isSpinning }: ActionRowItemProps) => (
  <OpTouch
    accessibilityLabel={text}
    alignItems="center"
    aria-busy={isSpinning}
    disabled={disabled}
    flexDirection="row"
    hitSlop={LARGE_HIT_SLOP}
    onPress={onPress}>
    {isSpinning ? (
      <LoadingSpinner dimensions={ICON} />
    ) : (
      <MKImage dimensions={ICON} image={icon} resizeMode="contain" />
    )}
    <MKText color="gray101s" mLpx={4} size={5} text={text} underline />
  </OpTouch>
);

const ICON = getSquareDims(10, true);

const styles = StyleSheet.create({
  row: {
    // All three stand in one line on an iPhone of 375 points.
    columnGap: 6,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 10,
    rowGap: 10,
  },
});
