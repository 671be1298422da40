import { StyleSheet, View } from 'react-native';
import { Picture } from '@/platform/picture';
import { Colors } from '@/styles/colors';
import { getImageSource } from '@/styles/records';
import { MKView } from './MKView';
import type { MKViewProps } from './MKView';

interface LoyaltyBoxedImageProps extends MKViewProps {
  imageUri: string;
}

export const TEST_IDS = {
  closeButton: 'closeButton',
  boxedImage: (imageUri: string) => `boxedImage-${imageUri}`,
};

/** A picture of the loyalty programme that hangs out of its golden frame. */
export const LoyaltyBoxedImage = ({ imageUri, ...rest }: LoyaltyBoxedImageProps) => (
  <MKView alignItems="flex-end" flexDirection="row" pRpx={16} {...rest}>
    <View style={styles.rule} />
    <View style={styles.box}>
      <Picture
        source={imageUri ? getImageSource(imageUri) : undefined}
        style={[styles.size, styles.picture]}
        testID={TEST_IDS.boxedImage(imageUri)}
      />
      <View style={[styles.size, styles.frame]} />
    </View>
  </MKView>
);

const OVERHANG = 20;

const styles = StyleSheet.create({
  rule: { alignSelf: 'center', backgroundColor: Colors.loyaltyPrimary, flex: 1, height: 1, marginBottom: 20 },
  box: { paddingBottom: OVERHANG, paddingRight: OVERHANG },
  size: { height: 382, width: 254 },
  picture: { left: OVERHANG, position: 'absolute', top: OVERHANG },
  frame: { borderColor: Colors.loyaltyPrimary, borderWidth: 1 },
});
