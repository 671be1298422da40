import { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { commonTexts } from '@/localization/texts/commonTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { ButtonStyles } from '@/styles/buttons';
import { LoadingSpinner } from './LoadingSpinner';
import { useBottomStyle } from './MKButton';
import { MKImage } from './MKImage';
import { MKText } from './MKText';
import { OpTouch } from './OpTouch';
import type { OpTouchProps } from './OpTouch';
import { FootMark } from './PageEnd';

interface CNPaymentButtonProps extends Omit<OpTouchProps, 'children' | 'backgroundColor'> {
  /** `CreditCard` pays by UnionPay, every other method by Alipay. */
  type?: PaymentMethodCodes;
  leftText?: string;
  rightText?: string;
  /** After a failed UnionPay payment the button offers another method. */
  hasAttemptedPayment?: boolean;
}

const UNION_PAY = { image: 'unionPayPayment', dimensions: { width: 25, height: 25 } } as const;
const ALIPAY = { image: 'aliPayPayment', dimensions: { width: 60, height: 20 } } as const;

/** Pays for an order in China. */
export function CNPaymentButton({
  type,
  leftText = commonTexts.use,
  rightText = commonTexts.toBuy,
  loading,
  disabled,
  hasAttemptedPayment,
  style,
  ...rest
}: CNPaymentButtonProps) {
  const bottomStyle = useBottomStyle();
  const isUnionPay = type === PaymentMethodCodes.CreditCard;
  const spinner = loading ? <LoadingSpinner size="small" tintColor="white" /> : null;

  const renderContent = () => {
    if (isUnionPay && hasAttemptedPayment) {
      return (
        spinner ?? <MKText color="white" mRpx={5} size={3} text={reviewOrderTexts.chooseAnotherPayment} />
      );
    }
    return (
      <>
        <MKText color="white" mRpx={5} size={3} text={leftText} />
        <MKImage {...(isUnionPay ? UNION_PAY : ALIPAY)} resizeMode="contain" />
        <MKText color="white" mLpx={5} mRpx={loading ? 15 : 0} size={3} text={rightText} />
        {spinner}
      </>
    );
  };
  return (
    <OpTouch
      aria-busy={loading}
      {...rest}
      backgroundColor="black"
      disabled={disabled || loading}
      style={[ButtonStyles.cnPayment, bottomStyle, style]}>
      <FootMark />
      {renderContent()}
    </OpTouch>
  );
}
