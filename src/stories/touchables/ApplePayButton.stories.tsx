import { ApplePayButton } from '@/components/atoms/ApplePayButton';
import { MKContainer } from '@/components/atoms/MKContainer';

import { useStoryAction, useStoryInput } from '../browser/storyInputs';

export default { title: 'Touchables/ApplePayButton' };

export const Button = () => {
  const isDisabled = useStoryInput('Disabled', false);
  const action = useStoryAction();
  return (
    <MKContainer alignItems="center" justifyContent="center">
      <ApplePayButton disabled={isDisabled} onPress={action('Tapped Apple Pay')} width="70%" />
    </MKContainer>
  );
};

Button.storyName = 'Apple Pay Button';
