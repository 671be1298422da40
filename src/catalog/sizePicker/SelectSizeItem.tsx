import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { selectSize } from '@/elementIds';
import { getPriceLabelWithCurrencyCode } from '@/localization/format/prices';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { asToggle } from '@/platform/toggle';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import type { ProductSize } from '../model/types';
import { useMostApplicableVariantConsideringBag } from '../offers/hooks';
import type { SizeScaleEntry } from '../products/slice';
import { useSizeDescriptionWithLocaleContext } from '../sizes/hooks';

type Props = {
  index: number;
  size: ProductSize;
  sizesCount: number;
  itemsPerRow: number;
  productId: number;
  onSizePress: (sizeId: string) => void;
  width: number;
  margin: number;
  selected: boolean;
  disabled?: boolean;
  /** It keeps the name that it has, whatever is still on its way. */
  isNameFinal?: boolean;
  hasSilentSale?: boolean;
  sizeScaleData?: SizeScaleEntry;
  hasNotifyMeLabel?: boolean;
};

const LINE = StyleSheet.hairlineWidth;

/** Cells share their lines; those at the edge of the grid are as strong as the ones between cells. */
function getLines(index: number, itemsPerRow: number, count: number): ViewStyle {
  const rowOf = (position: number) => Math.floor(position / itemsPerRow);
  const isLastOfRow = index % itemsPerRow === itemsPerRow - 1 || index === count - 1;
  const edge = (isAtEdge: boolean) => (isAtEdge ? 2 * LINE : LINE);
  return {
    borderTopWidth: edge(rowOf(index) === 0),
    borderBottomWidth: edge(rowOf(index) === rowOf(count - 1) || index + itemsPerRow >= count),
    borderLeftWidth: edge(index % itemsPerRow === 0),
    borderRightWidth: edge(isLastOfRow),
  };
}

/** One size with its price, or with the reason why it can't be bought. */
export const SelectSizeItem = memo(function SelectSizeItem({
  index,
  size,
  sizesCount,
  itemsPerRow,
  productId,
  onSizePress,
  width,
  margin,
  selected,
  disabled,
  isNameFinal = false,
  hasSilentSale,
  sizeScaleData,
  hasNotifyMeLabel,
}: Props) {
  const { variant, isAllQuantityAccountedFor } = useMostApplicableVariantConsideringBag(productId, size);
  const { sizeDescriptionWithLabelToDisplay: label, isLoading } = useSizeDescriptionWithLocaleContext({
    productId,
    sizeScaleAbbreviation: size.scaleAbbreviation,
    sizeDescription: size.sizeDescription,
    sizeId: size.sizeId,
    sizeScaleData,
    shouldAddGenderLabel: false,
  });
  const [name, setName] = useState(label);
  if (name !== label && !isNameFinal) setName(label);
  const isNameless = isLoading && !isNameFinal;
  const offer = hasNotifyMeLabel ? undefined : variant;
  const isDiscounted =
    offer && offer.formattedPrice !== offer.formattedPriceWithoutDiscount && !hasSilentSale;

  const getPriceLine = () => {
    if (offer) return getPriceLabelWithCurrencyCode(offer.formattedPrice);
    return isAllQuantityAccountedFor ? shopPDPTexts.inYourCart : shopPDPTexts.notifyMe;
  };
  return (
    <OpTouch
      {...asToggle(selected)}
      disabled={disabled || isNameless}
      onPress={() => onSizePress(size.sizeId)}
      style={[
        styles.cell,
        getLines(index, itemsPerRow, sizesCount),
        { width, margin },
        !offer && styles.unavailable,
        selected && styles.selected,
      ]}
      testID={selectSize.LIST_ITEM(index)}>
      <MKText
        color={selected ? 'red' : offer ? 'black19s' : 'gray101s'}
        numberOfLines={1}
        semiBold={!!offer}
        size={3}
        text={isNameless ? '…' : name}
        textAlign="center"
      />
      <MKText
        color={isDiscounted || selected ? 'red' : 'gray101s'}
        size={5}
        text={
          <>
            {isDiscounted && (
              <MKText
                color="gray101s"
                size={5}
                style={SharedStyles.strikeThroughText}
                text={getPriceLabelWithCurrencyCode(offer.formattedPriceWithoutDiscount)}
              />
            )}
            {isDiscounted && ' '}
            {getPriceLine()}
          </>
        }
        textAlign="center"
      />
    </OpTouch>
  );
});

const styles = StyleSheet.create({
  cell: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray204s,
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 2,
    paddingVertical: 4,
  },
  selected: { borderColor: Colors.red },
  unavailable: { backgroundColor: Colors.white248s },
});
