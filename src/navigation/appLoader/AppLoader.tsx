import { Keyboard } from 'react-native';

import { FullError } from '@/components/molecules/errors/FullError';
import { useError } from '@/components/molecules/errors/hooks';
import { useFnAfterValueBecomesTruthy } from '@/hooks/useFnAfterValueBecomesTruthy';
import { ModalWindow } from '@/platform/modalWindow';

import { useAppKeyEventsAnalyticsLogging } from './useAppKeyEventsAnalyticsLogging';
import { useAppStateForEffects } from './useAppStateForEffects';
import { useFetchDYCustomData } from './useFetchDYCustomData';
import { useFetchIpAddress } from './useFetchIpAddress';
import { useFinishMerges } from './useFinishMerges';
import { useInitializeOneSignal } from './useInitializeOneSignal';
import { useNavigationStateAnalyticsLogging } from './useNavigationStateAnalyticsLogging';
import { useReplaceGuestInTime } from './useReplaceGuestInTime';
import { useSetInitialEventsAndAttributes } from './useSetInitialEventsAndAttributes';
import { useSetOneSignalAppStateTags } from './useSetOneSignalAppStateTags';
import { useSetOneSignalUserTags } from './useSetOneSignalUserTags';
import { useSetupAndroidBackButton } from './useSetupAndroidBackButton';
import { useSetupBranchDeepLinking } from './useSetupBranchDeepLinking';
import { useSetupNetworkConnectionChange } from './useSetupNetworkConnectionChange';
import { useSetupQuickActions } from './useSetupQuickActions';
import { useSetupTallivox } from './useSetupTallivox';

function Routines() {
  useSetInitialEventsAndAttributes();
  useSetupNetworkConnectionChange();
  useSetupQuickActions();
  useSetupBranchDeepLinking();
  useInitializeOneSignal();
  useSetOneSignalAppStateTags();
  useSetOneSignalUserTags();
  useSetupAndroidBackButton();
  useNavigationStateAnalyticsLogging();
  useAppStateForEffects();
  useReplaceGuestInTime();
  useFinishMerges();
  useAppKeyEventsAnalyticsLogging();
  useSetupTallivox();
  useFetchIpAddress();
  useFetchDYCustomData();
  return null;
}

const doNothing = () => undefined;

/** Everything that goes on for as long as the app is open, whatever screen is shown. It draws only while offline. */
export function AppLoader() {
  const isOffline = useError() === 'network';
  // It would cover the page.
  useFnAfterValueBecomesTruthy(isOffline, Keyboard.dismiss);
  return (
    <>
      <Routines />
      <ModalWindow animationType="fade" isAboveAll onRequestClose={doNothing} visible={isOffline}>
        <FullError />
      </ModalWindow>
    </>
  );
}
