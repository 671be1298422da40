/*
 * Renders the texts of a product: a heading with name, badge, nickname and price, and a table of
 * details. The heading decides whether there is a price to show at all, and PriceRow then decides
 * between the plain and the discounted form. Everything is derived from props, without state or
 * requests. DetailsTable is independent of the heading and takes ready labels and values.
 */
import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { formatPriceWithCurrencyCode } from '@/localization/format/prices';
import { getCatalogRegion } from '@/localization/locale';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { BORDER_COLOR, SharedStyles } from '@/styles/layout';

import { hasNotifyMeLabel } from '../model/labels';
import type { ProductLabel } from '../model/types';
import type { ShownPrice } from '../offers/lowestPrice';
import { ProductBadge } from '../tile/ProductBadge';

/**
 * Exported, so that tests can find these elements without repeating the ids.
 */
export const TEST_IDS = {
  productName: 'PDPProductNameHeading',
  productNickname: 'PDPProductNicknameHeading',
  lowestPriceDisplayContainer: 'PDPLowestPriceDisplayContainer',
} as const;

type Props = {
  productName: string;
  productNickname?: string;
  productLabel?: ProductLabel;
  price: ShownPrice;
};

/**
 * Shared by the current and the struck-through price, so that both are rounded and written alike.
 */
const formatWhole = (price: number) => formatPriceWithCurrencyCode(price, 0);

/**
 * With a rawPrice of 80, a lowestPriceWithoutDiscount of 100 and a discountRate of 20, it shows
 * 100 struck through, 80 in red and "(20% OFF)". With a rate of 0 only the 80 remains, in black.
 */
function PriceRow({ rawPrice, lowestPriceWithoutDiscount, discountRate }: ShownPrice) {
  // The rate is printed as it is, so it has to be a percentage and not a fraction: 0.2 would read
  // "0.2% OFF".
  const isDiscounted = discountRate > 0;
  const color = isDiscounted ? 'bloodRed' : 'black19s';
  return (
    <MKView style={styles.prices} testID={TEST_IDS.lowestPriceDisplayContainer}>
      {isDiscounted && (
        <MKText
          hOrP="h"
          size={5}
          style={SharedStyles.strikeThroughText}
          text={formatWhole(lowestPriceWithoutDiscount)}
        />
      )}
      <MKText color={color} hOrP="h" size={5} text={formatWhole(rawPrice)} />
      <MKText color={color} hOrP="h" size={8} text={shopPDPTexts.andUp} />
      {isDiscounted && <MKText color="disabledGray101s" hOrP="h" size={8} text={`(${discountRate}% OFF)`} />}
    </MKView>
  );
}

export function ProductDetailsHeadingAttributes({
  productName,
  productNickname,
  productLabel,
  price,
}: Props) {
  // A price of 0 means that there is none to show, and a product with the notify-me label shows
  // none either. The note on taxes depends on this too, since it would make no sense without a
  // price; it is also left out for the US region.
  const isPriceShown = price.rawPrice !== 0 && !hasNotifyMeLabel(productLabel);
  return (
    <MKView>
      <MKView flexDirection="row">
        <MKText
          accessibilityRole="header"
          flex={1}
          hOrP="h"
          semiBold
          size={5}
          testID={TEST_IDS.productName}
          text={productName}
          textTransform="uppercase"
        />
        {productLabel && <ProductBadge label={productLabel.name} style={styles.badge} />}
      </MKView>
      {!!productNickname && (
        <MKText
          hOrP="h"
          size={5}
          testID={TEST_IDS.productNickname}
          text={`\u201C${productNickname}\u201D`}
          textTransform="capitalize"
        />
      )}
      {isPriceShown && <PriceRow {...price} />}
      {isPriceShown && getCatalogRegion() !== 'US' && (
        <MKText color="gray101s" size={5} text={shopPDPTexts.taxesAndDuties} textTransform="uppercase" />
      )}
    </MKView>
  );
}

type TableProps = {
  /** Values by their labels, in the order in which they are shown. */
  details: Readonly<Record<string, string>>;
};

/** Names of colours are long, and joined without a blank. */
const breakAtSlashes = (text: string) => text.replaceAll('/', '/\u200B');

/** Two cells a row. Neighbours share a line, which is drawn by the one before. */
export const DetailsTable = ({ details }: TableProps) => (
  <MKView style={styles.table}>
    {Object.entries(details).map(([label, value], index) => (
      <MKView
        key={label}
        style={[styles.cell, index % 2 === 1 && styles.noLeftLine, index > 1 && styles.noUpperLine]}>
        <MKText color="gray101s" size={5} text={label} textTransform="uppercase" />
        <MKText size={3} text={breakAtSlashes(value)} />
      </MKView>
    ))}
  </MKView>
);

/**
 * The lines of the table work by index. Cell 0 draws all four sides, cell 1 leaves out the left
 * one, cell 2 the upper one and cell 3 both, so that no line is drawn twice. This relies on
 * exactly two cells a row, and so on the width of 50%.
 */
const styles = StyleSheet.create({
  prices: { alignItems: 'baseline', columnGap: 6, flexDirection: 'row', flexWrap: 'wrap' },
  badge: { alignSelf: 'flex-start', flexShrink: 0, marginLeft: 10, marginTop: 4 },
  table: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { borderColor: BORDER_COLOR, borderWidth: 1, padding: 10, width: '50%' },
  noLeftLine: { borderLeftWidth: 0 },
  noUpperLine: { borderTopWidth: 0 },
});
