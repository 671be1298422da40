import { View } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { pdpScreen } from '@/elementIds';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { IOS } from '@/platform/device';

import { styles } from '../../addToCart/AddToCartButton';
import { SelectSizeButton } from './SelectSizeButton';

/** The foot of the page while its sizes are on their way. */
export const BottomOptionsPlaceholder = () => (
  <MKBottomButtonContainer backgroundColor="white">
    <View style={styles.bottomOptionsContainer}>
      <SelectSizeButton disabled isLoading />
      <MKButton
        disabled
        flex={IOS ? 1.25 : 4}
        style={styles.addToCartButton}
        testID={pdpScreen.ADD_TO_CART_BTN}
        text={shopPDPTexts.addToCart}
      />
    </View>
  </MKBottomButtonContainer>
);
