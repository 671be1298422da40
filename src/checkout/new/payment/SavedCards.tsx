import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';

import { logEvent } from '@/analytics/events';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { deletePaymentToken } from '@/checkout/services/instruments';
import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useIsUserLoggedIn } from '@/session/hooks';
import { ButtonStyles, ButtonTextStyles } from '@/styles/buttons';

import { getSelectedCard, isPaymentInstrument, TEST_IDS } from '../rows/cards';
import type { CreditCard } from '../rows/cards';
import { ListHeading } from '../rows/ListHeading';
import { useOptimisticDelete } from '../rows/useOptimisticDelete';
import { useSelectedPaymentTokenId } from '../store/rules';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { SavedCardRow } from './SavedCardRow';

function select(card: CreditCard) {
  const { setSelectedPaymentMethod } = useCheckoutStore.getState();
  if (isPaymentInstrument(card)) {
    setSelectedPaymentMethod({ method: 'CreditCard', instrument: card });
  } else {
    performLayoutAnimation();
    setSelectedPaymentMethod({ method: 'CreditCardEnding', paymentToken: card });
  }
}

/** Only saved cards have to be deleted on the platform, not one that was typed for this order. */
async function remove(card: CreditCard): Promise<void> {
  const checkout = useCheckoutStore.getState();
  const { selectedPaymentMethod: selected } = checkout;
  const wasSelected = !!selected && getSelectedCard(selected)?.id === card.id;
  // Until it is deleted, it could still pay.
  if (wasSelected) checkout.setSelectedPaymentMethod(undefined);
  if (isPaymentInstrument(card)) {
    checkout.setNewlyAddedCreditCard(undefined);
    return;
  }
  try {
    await deletePaymentToken(card.id);
  } catch (error) {
    if (wasSelected && !useCheckoutStore.getState().selectedPaymentMethod) {
      checkout.setSelectedPaymentMethod(selected);
      checkout.setSelectedCardCVV(checkout.selectedCardCVV);
    }
    throw error;
  }
  checkout.onPaymentTokenDelete(card.id);
}

/** The cards to choose from: the one that was typed for this order, and those of the account. */
export function SavedCards({ onDeleteCardError }: { onDeleteCardError: () => void }) {
  const navigation = useNewCheckoutNavigation();
  const isLoggedIn = useIsUserLoggedIn();
  const selectedTokenId = useSelectedPaymentTokenId();
  const { tokens, typedCard, isTypedCardSelected } = useCheckoutStore(
    useShallow(state => ({
      tokens: state.userPaymentTokens,
      typedCard: state.newlyAddedCreditCard,
      isTypedCardSelected: state.selectedPaymentMethod?.method === 'CreditCard',
    })),
  );
  const { withoutDeleted, deleteRow } = useOptimisticDelete(remove);
  const cards = withoutDeleted([...(typedCard ? [typedCard] : []), ...tokens]);

  const handleDelete = (card: CreditCard) => {
    logEvent('removeSavedCard');
    void deleteRow(card, onDeleteCardError);
  };
  const addCard = () => {
    logEvent('addNewCardTap');
    navigation.navigate('AddNewCardScreen');
  };

  return (
    <>
      <ListHeading
        addText={texts.addNewCard}
        onAddPress={cards.length > 0 ? addCard : undefined}
        title={texts.cardDetails}
      />
      {cards.map((card, index) => (
        <MKView key={card.id}>
          {index > 0 && <Divider />}
          <SavedCardRow
            card={card}
            isSelected={isPaymentInstrument(card) ? isTypedCardSelected : card.id === selectedTokenId}
            onDelete={() => handleDelete(card)}
            onPress={() => card.id !== selectedTokenId && select(card)}
          />
        </MKView>
      ))}
      {cards.length === 0 && (
        <>
          {isLoggedIn && <MKText color="gray101s" mTpx={12} size={3} text={texts.noSavedCards} />}
          <MKButton
            backgroundColor="white"
            containerStyle={[ButtonStyles.full, ButtonStyles.steelBorder, styles.button]}
            mkTextProps={ButtonTextStyles.black}
            onPress={addCard}
            testID={TEST_IDS.addCardButton}
            text={isLoggedIn ? texts.addNewCard : texts.addCard}
          />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ button: { marginVertical: 16 } });
