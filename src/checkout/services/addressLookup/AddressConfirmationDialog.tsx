import { StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKDialog } from '@/components/molecules/overlays/MKDialog';
import { commonTexts } from '@/localization/texts/commonTexts';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { ButtonStyles } from '@/styles/buttons';

type Props = {
  isCustomAddressConfirmationVisible: boolean;
  setIsCustomAddressConfirmationVisible: (isVisible: boolean) => void;
  handleConfirmingCustomAddress: () => void;
};

/** Asks once more before a parcel goes to a street that the look-up doesn't know. */
export function AddressConfirmationDialog({
  isCustomAddressConfirmationVisible,
  setIsCustomAddressConfirmationVisible,
  handleConfirmingCustomAddress,
}: Props) {
  const hide = () => setIsCustomAddressConfirmationVisible(false);
  return (
    <MKDialog
      aria-label={domesticCheckoutFormTexts.enterCustomAddress}
      isVisible={isCustomAddressConfirmationVisible}
      onRequestClose={hide}>
      <MKView backgroundColor="white" width="95%">
        <MKView alignItems="center" pAllpx={20}>
          <MKText
            accessibilityRole="header"
            bold
            text={domesticCheckoutFormTexts.enterCustomAddress}
            textAlign="center"
          />
          <MKText
            mTpx={12}
            size={4}
            text={domesticCheckoutFormTexts.customAddressAlertMsg}
            textAlign="center"
          />
        </MKView>
        <Divider />
        <MKView style={styles.buttons}>
          <MKButton
            backgroundColor="white"
            containerStyle={ButtonStyles.fullFlex}
            onPress={hide}
            text={commonTexts.cancel}
          />
          <MKButton
            containerStyle={ButtonStyles.fullFlex}
            onPress={handleConfirmingCustomAddress}
            text={commonTexts.okay}
          />
        </MKView>
      </MKView>
    </MKDialog>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row' } });
