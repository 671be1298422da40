import { isWallet } from '@/checkout/services/paymentMethods';
import type { Wallet } from '@/checkout/services/paymentMethods';
import { usePlaceOrderButton } from '@/checkout/services/usePlaceOrderButton';
import { MKButton } from '@/components/atoms/MKButton';
import { MKView } from '@/components/atoms/MKView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { reviewOrderScreen } from '@/elementIds';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { ButtonStyles } from '@/styles/buttons';
import { Colors } from '@/styles/colors';

type Props = {
  method?: string;
  hasFailed: boolean;
  isBusy: boolean;
  isLoading: boolean;
  /** Required input is missing. */
  disabled: boolean;
  onPlaceOrder: () => void;
  onChooseAnother: () => void;
  onRetry: () => void;
};

/** The keys of the wallets' texts. Alipay has a button of its own. */
const WALLET_TEXTS = {
  KlarnaPayLater: { authorize: 'authorizeKlarna', retry: 'retryWithKlarna' },
  PayPal: { authorize: 'authorizePayPal', retry: 'retryWithPayPal' },
} as const satisfies Record<Exclude<Wallet, 'Alipay'>, object>;

/**
 * The button that places the order. After a failure it leads to the other payment methods, and wallets get a retry
 * button.
 */
export function PlaceOrderButtons(props: Props) {
  const { method, hasFailed, isBusy, isLoading, disabled, onPlaceOrder, onChooseAnother, onRetry } = props;
  const wallet = isWallet(method) && method !== 'Alipay' ? WALLET_TEXTS[method] : undefined;
  const button = {
    ...usePlaceOrderButton(!isBusy && !disabled, isLoading),
    onPress: hasFailed ? onChooseAnother : onPlaceOrder,
    testID: reviewOrderScreen.PLACE_ORDER_BTN,
    text: reviewOrderTexts[hasFailed ? 'chooseAnotherPayment' : (wallet?.authorize ?? 'placeOrder')],
  } as const;
  if (!wallet || !hasFailed || isBusy) return <MKButton {...button} useBottomDefaults />;
  return (
    <MKBottomButtonContainer backgroundColor={Colors.white}>
      <MKView flexDirection="row">
        {/* Wider, because its text is longer. */}
        <MKButton {...button} containerStyle={[ButtonStyles.fullFlex, { flex: 3 }]} mRpx={10} />
        <MKButton
          backgroundColor="white"
          containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder, { flex: 2 }]}
          onPress={onRetry}
          text={reviewOrderTexts[wallet.retry]}
        />
      </MKView>
    </MKBottomButtonContainer>
  );
}
