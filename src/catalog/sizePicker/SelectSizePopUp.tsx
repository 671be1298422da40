import { StyleSheet } from 'react-native';

import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { XButton } from '@/components/atoms/XButton';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { AnimatedBottomSheetModal } from '@/components/molecules/overlays/AnimatedBottomSheetModal';
import { useTrueAfter } from '@/hooks/timers';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';
import { rootNavigate } from '@/navigation/rootNavigation';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { WIDTH } from '@/styles/dimensions';

import {
  getGenderFromProduct,
  getProductBrandName,
  getProductCategories,
  getProductId,
  getProductNameAndNickname,
} from '../model/identity';
import { getProductImages } from '../model/images';
import { getSizeIdFromWishlistItem } from '../model/sizes';
import { isWishlistItem } from '../model/types';
import type { ProductDetails, WishlistLine } from '../model/types';
import { useSizeGuideForProductId, useSizeScale } from '../sizes/hooks';
import { ProductThumbnail } from '../tile/ProductThumbnail';
import { SelectSizeItem } from './SelectSizeItem';

type Props = {
  /** A wishlist line has to bring the sizes of its product. */
  product: ProductDetails | WishlistLine;
  isVisible: boolean;
  onRequestClose: () => void;
  /** Of the product page or a bag line; a wishlist line tells its own. */
  selectedSizeId?: string;
  onSizePress: (sizeId: string) => void;
  /** In a window of its own, which closes with the choice. */
  useModal?: boolean;
  paddingBottom?: number;
  isProductLoading?: boolean;
  hasNotifyMeLabel?: boolean;
};

const ITEMS_PER_ROW = 4;
const SIDE = 7;
const CELL_WIDTH = Math.floor((WIDTH - 2 * SIDE) / ITEMS_PER_ROW);

/** How long, in ms, open sizes wait for their names in the shop's scale. */
const LONGEST_WAIT = 5000;

/** The one place where the shopper chooses a size. */
export function SelectSizePopUp({
  product,
  isVisible,
  onRequestClose,
  selectedSizeId,
  onSizePress,
  useModal = false,
  paddingBottom = 0,
  isProductLoading = false,
  hasNotifyMeLabel = false,
}: Props) {
  const productId = getProductId(product);
  const { hasSilentSale } = useCMSSiteFeatures();
  const { sizeScaleData } = useSizeScale(productId, getProductCategories(product));
  const sizes = product.sizes ?? [];
  const chosenId = isWishlistItem(product) ? getSizeIdFromWishlistItem(product) : selectedSizeId;
  const areNamesFinal = useTrueAfter(LONGEST_WAIT, isVisible);

  const choose = (sizeId: string) => {
    if (useModal) onRequestClose();
    onSizePress(sizeId);
  };
  return (
    <AnimatedBottomSheetModal
      aria-label={shopPDPTexts.selectASize}
      isVisible={isVisible}
      onClose={onRequestClose}
      useModal={useModal}>
      <MKView style={[styles.sheet, { paddingBottom }]}>
        {isWishlistItem(product) ? (
          <SelectSizeProductHeader onRequestClose={onRequestClose} product={product} />
        ) : (
          <MKView style={styles.header}>
            <MKText bold text={getGenderFromProduct(product)} />
            {isProductLoading && <LoadingSpinner mLpx={8} size="small" />}
            <MKView flex={1} />
            <SizeGuideButton productId={productId} />
          </MKView>
        )}
        {sizes.length > 0 ? (
          <MKScrollView contentContainerStyle={styles.grid} style={styles.scroller}>
            {sizes.map((size, index) => (
              <SelectSizeItem
                disabled={isProductLoading}
                hasNotifyMeLabel={hasNotifyMeLabel}
                hasSilentSale={hasSilentSale}
                index={index}
                isNameFinal={areNamesFinal}
                itemsPerRow={ITEMS_PER_ROW}
                // The platform may give a size's id to another one, which must not keep its name.
                key={`${size.sizeId} ${size.sizeDescription}`}
                margin={0}
                onSizePress={choose}
                productId={productId}
                selected={size.sizeId === chosenId}
                size={size}
                sizeScaleData={sizeScaleData}
                sizesCount={sizes.length}
                width={CELL_WIDTH}
              />
            ))}
          </MKScrollView>
        ) : (
          <MKText mVpx={30} text={shopPDPTexts.invalidPDPItem.subtitle} textAlign="center" />
        )}
      </MKView>
    </AnimatedBottomSheetModal>
  );
}

type HeaderProps = { product: WishlistLine; onRequestClose: () => void };

/** Tells which favourite the sizes are of. */
function SelectSizeProductHeader({ product, onRequestClose }: HeaderProps) {
  const { name, nickname } = getProductNameAndNickname(product);
  return (
    <MKView style={styles.productHeader}>
      <XButton alignSelf="flex-end" iconColor="black19s" onPress={onRequestClose} />
      <MKView alignItems="center" flexDirection="row">
        <ProductThumbnail name={name} productImages={getProductImages(product)} size="NORMAL" />
        <MKView style={styles.texts}>
          <MKText color="red" size={5} text={getProductBrandName(product)} textTransform="uppercase" />
          <MKText bold text={name} />
          <MKText text={nickname} />
        </MKView>
      </MKView>
    </MKView>
  );
}

/** The way to the size guide, for products that have one. */
function SizeGuideButton({ productId }: { productId: number }) {
  const { data } = useSizeGuideForProductId(productId);
  if (!data) return null;
  return (
    <OpTouch
      alignItems="center"
      flexDirection="row"
      hitSlop={LARGE_HIT_SLOP}
      onPress={() => rootNavigate('SizeGuideScreen', { productId })}>
      <MKImage image="sizeRuler" resizeMode="contain" size={18} />
      <MKText mLpx={5} size={4} text={sizeGuideTexts.navTitle} />
    </OpTouch>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: SIDE, paddingHorizontal: SIDE },
  header: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: 14, paddingVertical: 14 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  sheet: { flexShrink: 1 },
  productHeader: { paddingBottom: 8, paddingHorizontal: 14, paddingTop: 12 },
  texts: { flex: 1, marginLeft: 10 },
});
