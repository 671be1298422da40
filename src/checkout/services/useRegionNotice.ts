import { useCallback } from 'react';

import { logEvent } from '@/analytics/events';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';

/** Explains why the country of an address is fixed, and leads to where it can be changed. */
export function useRegionNotice() {
  const setAlertProps = useSetAlertProps();
  const navigation = useRootNavigation();
  return useCallback(() => {
    const { button2Props, ...notice } = domesticCheckoutFormTexts.regionChangeAlert;
    const changeRegion = () => {
      logEvent('changeRegionCheckout');
      navigation.navigate('LocaleSelectionScreen');
    };
    setAlertProps({ ...notice, button2Props: { ...button2Props, onPress: changeRegion } });
  }, [setAlertProps, navigation]);
}
