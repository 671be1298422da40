import { MKButton } from '@/components/atoms/MKButton';
import { MKView } from '@/components/atoms/MKView';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import type { AlertProps } from '@/components/organisms/alert/slice';

export default { title: 'Kit/MKAlertModal' };

const Stage = (props: AlertProps) => {
  const setAlertProps = useSetAlertProps();
  return (
    <MKView flex={1} justifyContent="center" pAllpx={20}>
      <MKButton onPress={() => setAlertProps(props)} text="Show the alert" />
      <MKAlertModal />
    </MKView>
  );
};

export const JustATitle = () => <Stage title="Your password has been changed" />;

export const TwoButtons = () => (
  <Stage
    button2Props={{ text: 'Remove' }}
    buttonProps={{ text: 'Keep' }}
    subtitle="It will also leave your favorites."
    title="Remove this item?"
  />
);

export const PromoText = () => (
  <Stage
    buttonProps={{ text: 'View my cart' }}
    promoText="10% OFF"
    subtitle="A promo code has been automatically applied to your cart"
    title="MYSTERY DEAL UNLOCKED"
  />
);

export const WithAField = () => (
  <Stage
    button2Props={{ text: 'Send' }}
    buttonProps={{ text: 'Cancel' }}
    inputProps={{ stateKey: 'email', placeholder: 'Email' }}
    title="Where may we write to?"
  />
);

export const Chinese = () => (
  <Stage subtitle="您只能将100个产品添加到心愿单。 请删除一些，然后重试！" title="达到愿望清单限制" />
);
