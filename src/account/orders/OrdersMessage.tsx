import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';

type Props = { text: string; onRetry?: () => void };

/** Shown in place of orders that are missing or could not be loaded. */
export const OrdersMessage = ({ text, onRetry }: Props) => (
  <MKView alignItems="center" pVpx={40} useDefaultPadX>
    <MKText hOrP="h" size={6} text={text} textAlign="center" />
    {onRetry && <MKButton mTpx={24} onPress={onRetry} text={myOrdersTexts.retry} useDefaults width="50%" />}
  </MKView>
);
