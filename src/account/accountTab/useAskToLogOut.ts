import { doForgetMembersAddresses } from '@/checkout/services/formCache';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { accountScreenTexts } from '@/localization/texts/accountScreenTexts';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { commonTexts } from '@/localization/texts/commonTexts';
import { doLogoutUser } from '@/session/operations/account';
import { useStoreDispatch } from '@/store/hooks';

import { describeFailure } from '../forms';

export function useAskToLogOut(onFailure: (text: string) => void) {
  const setAlertProps = useSetAlertProps();
  const dispatch = useStoreDispatch();

  const logOut = () => {
    dispatch(doForgetMembersAddresses());
    dispatch(doLogoutUser()).catch(error => onFailure(describeFailure(error)));
  };
  return () =>
    setAlertProps({
      title: accountScreenTexts.logoutPromptTitle,
      buttonProps: { text: buttonTexts.cancel },
      button2Props: { text: commonTexts.yes, onPress: logOut },
    });
}
