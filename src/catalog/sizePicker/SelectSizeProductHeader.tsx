import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { XButton } from '@/components/atoms/XButton';

import { getProductBrandName } from '../model/identity';
import { getProductImages } from '../model/images';
import { getProductNameAndNickname } from '../model/names';
import type { WishlistLine } from '../model/types';
import { ProductThumbnail } from '../tile/ProductThumbnail';

type Props = { product: WishlistLine; onRequestClose: () => void };

/** Tells which favourite the sizes are of. */
export function SelectSizeProductHeader({ product, onRequestClose }: Props) {
  const { name, nickname } = getProductNameAndNickname(product);
  return (
    <MKView style={styles.header}>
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

const styles = StyleSheet.create({
  header: { paddingBottom: 8, paddingHorizontal: 14, paddingTop: 12 },
  texts: { flex: 1, marginLeft: 10 },
});
