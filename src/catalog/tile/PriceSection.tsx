import { memo, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { SharedStyles } from '@/styles/layout';

import { PaidCurrencyContext } from '../contexts';
import { hasNotifyMeLabel } from '../model/labels';
import { getBagItemDisplayPrices } from '../model/prices';
import type { Product, ProductLabel } from '../model/types';

type Props = {
  product: Product;
  size?: MKTextProps['size'];
  style?: StyleProp<ViewStyle>;
  productLabel?: ProductLabel;
  nickname?: string;
};

/** The price, after the one before its reduction. What can't be bought has none. */
export const PriceSection = memo(function PriceSection({
  product,
  size,
  style,
  productLabel,
  nickname,
}: Props) {
  const { hasSilentSale } = useCMSSiteFeatures();
  const paidCurrency = useContext(PaidCurrencyContext);
  if (hasNotifyMeLabel(productLabel)) return nickname ? <MKText size={size} text=" " /> : null;

  const { finalPrice, originalPrice, hasDiscount } = getBagItemDisplayPrices(product, paidCurrency);
  if (!hasDiscount || hasSilentSale) return <MKText size={size} text={finalPrice} />;
  return (
    <MKView flexDirection="row" style={style}>
      <MKText
        color="gray101s"
        mRpx={5}
        size={size}
        style={SharedStyles.strikeThroughText}
        text={originalPrice}
      />
      <MKText color="red" size={size} text={finalPrice} />
    </MKView>
  );
});
