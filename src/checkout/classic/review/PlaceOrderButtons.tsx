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

function getButtonText({ method, hasFailed }: Pick<Props, 'method' | 'hasFailed'>) {
  if (hasFailed) return reviewOrderTexts.chooseAnotherPayment;
  if (method === 'PayPal') return reviewOrderTexts.authorizePayPal;
  return method === 'KlarnaPayLater' ? reviewOrderTexts.authorizeKlarna : reviewOrderTexts.placeOrder;
}

/**
 * The button that places the order. After a failure it leads to the other payment methods, and PayPal and Klarna get a
 * retry button.
 */
export function PlaceOrderButtons(props: Props) {
  const { method, hasFailed, isBusy, isLoading, disabled, onPlaceOrder, onChooseAnother, onRetry } = props;
  const isKlarna = method === 'KlarnaPayLater';
  const canRetry = hasFailed && !isBusy && (isKlarna || method === 'PayPal');
  const button = {
    disabled: isBusy || disabled,
    disableType: isLoading ? 'spin' : 'default',
    onPress: hasFailed ? onChooseAnother : onPlaceOrder,
    testID: reviewOrderScreen.PLACE_ORDER_BTN,
    text: getButtonText(props),
  } as const;
  if (!canRetry) return <MKButton {...button} useBottomDefaults />;
  return (
    <MKBottomButtonContainer backgroundColor={Colors.white}>
      <MKView flexDirection="row">
        {/* Wider, because its text is longer. */}
        <MKButton {...button} containerStyle={[ButtonStyles.fullFlex, { flex: 3 }]} mRpx={10} />
        <MKButton
          backgroundColor="white"
          containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder, { flex: 2 }]}
          onPress={onRetry}
          text={isKlarna ? reviewOrderTexts.retryWithKlarna : reviewOrderTexts.retryWithPayPal}
        />
      </MKView>
    </MKBottomButtonContainer>
  );
}
