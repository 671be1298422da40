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
import { cartTexts } from '@/localization/texts/cartTexts';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { getSquareDims } from '@/styles/dimensions';

import { useBagItemLoadingState, useDeleteBagItem, useIsAnyBagItemLoading } from '../bag/hooks';
import { trackLine } from './trackLine';
import { useMoveToFavorites } from './useMoveToFavorites';

type ActionRowProps = {
  product: BagLine;
  setItemIdBeingEdited?: (itemId: string) => void;
  closeAllSwipeRows?: () => void;
};

/** What can be done with a piece in the bag. One thing at a time: each answer brings a new bag. */
export function ActionRow({ product, setItemIdBeingEdited, closeAllSwipeRows }: ActionRowProps) {
  const host = useEditableProductListScreenContext();
  const isBusy = useIsAnyBagItemLoading();
  const state = useBagItemLoadingState(product.id);
  const details = useProduct(product.productId);
  const deleteBagItem = useDeleteBagItem();
  const favorites = useMoveToFavorites(product);
  const isFetchingSizes = details.isLoading && !details.product;

  const remove = () => {
    closeAllSwipeRows?.();
    deleteBagItem(product).catch(() => undefined);
    trackLine('PRODUCT_REMOVED_FROM_CART', product, host);
  };
  return (
    <MKView style={styles.row}>
      <ActionRowItem
        disabled={isBusy || isFetchingSizes}
        icon="sizeRuler"
        isSpinning={state === 'editing' || isFetchingSizes}
        onPress={() => setItemIdBeingEdited?.(product.id)}
        text={cartTexts.editSize}
      />
      <ActionRowItem
        disabled={isBusy}
        icon="closeX"
        isSpinning={state === 'removing'}
        onPress={remove}
        text={cartTexts.remove}
      />
      <ActionRowItem
        disabled={isBusy || favorites.isLoading}
        icon={favorites.isInWishlist ? 'heartFilled' : 'heartEmpty'}
        isSpinning={favorites.isLoading}
        onPress={favorites.press}
        text={favorites.isInWishlist ? cartTexts.itemInFavorites : cartTexts.moveToFavorites}
      />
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
    alignItems="center"
    aria-busy={isSpinning}
    disabled={disabled}
    flexDirection="row"
    hitSlop={LARGE_HIT_SLOP}
    onPress={onPress}>
    {isSpinning ? (
      <LoadingSpinner dimensions={ICON} />
    ) : (
      <MKImage accessible={false} dimensions={ICON} image={icon} resizeMode="contain" />
    )}
    <MKText color="gray101s" mLpx={4} size={5} text={text} underline />
  </OpTouch>
);

const ICON = getSquareDims(10, true);

const styles = StyleSheet.create({
  row: {
    columnGap: 10,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 10,
    rowGap: 10,
  },
});
