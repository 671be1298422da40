import { usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';

import { backButton } from '@/platform/backButton';

const doNothing = () => undefined;

/** While the flag is true, nothing takes the calling screen away: no button, no gesture, no reset. */
export const useDisableNav = (isDisabled: boolean) => usePreventRemove(isDisabled, doNothing);

/** While the flag is true, the back button of the phone, or the browser, does nothing. */
export function useDisableAndroidBack(isDisabled: boolean) {
  useEffect(() => (isDisabled ? backButton.addHandler(() => true) : undefined), [isDisabled]);
}
