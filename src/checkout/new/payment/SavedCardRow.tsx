import { StyleSheet } from 'react-native';

import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { leaveSentField } from '@/platform/sentField';

import { CCInfoView, mapCreditCardData, TEST_IDS } from '../rows/cards';
import type { CreditCard } from '../rows/cards';
import { usePaymentMethodRowState } from '../store/rules';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

/** The field for the security code, which some saved cards need for every payment. */
function SecurityCode() {
  const code = useCheckoutStore(({ selectedCardCVV }) => selectedCardCVV);
  const setCode = useCheckoutStore(({ setSelectedCardCVV }) => setSelectedCardCVV);
  const { isCVVRequired } = usePaymentMethodRowState();
  return (
    <MKView mBpx={12}>
      <MKInput
        autoCorrect={false}
        containerStyle={styles.code}
        inputTestID={TEST_IDS.cvvInput}
        isRequired
        maxLength={4}
        onChangeText={setCode}
        onSubmitEditing={leaveSentField}
        placeholder="CVV*"
        stateKey="cvv-input"
        value={code}
      />
      {/* Keeps its place, so that the cards below keep theirs. */}
      <MKView aria-hidden={!isCVVRequired} style={{ opacity: isCVVRequired ? 1 : 0 }}>
        <MKText color="red" mTpx={4} size={5} text={texts.cvvErrorMessage} />
      </MKView>
    </MKView>
  );
}

type Props = { card: CreditCard; isSelected: boolean; onPress: () => void; onDelete: () => void };

export function SavedCardRow({ card, isSelected, onPress, onDelete }: Props) {
  const setAlertProps = useSetAlertProps();
  const data = mapCreditCardData(card);
  const { paymentTokenId, cardLastDigits, forceCvvRequest, tokenExpired } = data;

  const askBeforeDeleting = () =>
    setAlertProps({
      title: texts.deleteCard,
      subtitle: texts.deleteCardMsg(cardLastDigits),
      buttonProps: { text: buttonTexts.cancel },
      button2Props: { text: texts.delete, onPress: onDelete },
    });
  return (
    <>
      <MKSelectableRow
        disabled={tokenExpired}
        isSelected={isSelected}
        onPress={onPress}
        showWhenNotSelected
        style={styles.card}
        testID={paymentTokenId ? TEST_IDS.cardRow(paymentTokenId) : TEST_IDS.newlyAddedCreditCard}
        toggleType="radio-circle"
        togglePosition="top-right">
        <MKView flex={1}>
          <CCInfoView {...data} />
        </MKView>
      </MKSelectableRow>
      {isSelected && forceCvvRequest && <SecurityCode />}
      <MKText
        alignSelf="flex-start"
        color="gray101s"
        onPress={askBeforeDeleting}
        // Easier to hit than its text alone.
        pBpx={16}
        size={3}
        text={texts.delete}
        underline
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 8, paddingTop: 16 },
  code: { width: 120 },
});
