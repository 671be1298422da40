import { ErrorComponent } from '@/components/molecules/errors/ErrorComponent';
import { useError } from '@/components/molecules/errors/FullError';
import { useBusy } from '@/hooks/useBusy';
import { errorTexts } from '@/localization/texts/errorTexts';
import { ModalWindow } from '@/platform/modalWindow';

import {
  useAppKeyEventsAnalyticsLogging,
  useNavigationStateAnalyticsLogging,
  useSetInitialEventsAndAttributes,
  useSetupTallivox,
} from './analyticsRoutines';
import { useInitializeOneSignal, useSetOneSignalAppStateTags, useSetOneSignalUserTags } from './pushRoutines';
import {
  useAppStateForEffects,
  useFetchDYCustomData,
  useFetchIpAddress,
  useRefetchAfterLoss,
  useReplaceGuestInTime,
  useThankForMissedPayments,
} from './shopperRoutines';
import { useRestartWithOtherTabs } from './useRestartWithOtherTabs';
import { useSetupAndroidBackButton } from './useSetupAndroidBackButton';
import { useSetupBranchDeepLinking } from './useSetupBranchDeepLinking';
import { lookForNetwork, useSetupNetworkConnectionChange } from './useSetupNetworkConnectionChange';
import { useSetupQuickActions } from './useSetupQuickActions';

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
  useRefetchAfterLoss();
  useThankForMissedPayments();
  useAppKeyEventsAnalyticsLogging();
  useSetupTallivox();
  useFetchIpAddress();
  useFetchDYCustomData();
  useRestartWithOtherTabs();
  return null;
}

const doNothing = () => undefined;

/**
 * Everything that goes on for as long as the app is open, whatever screen is shown. It renders something only while
 * offline.
 */
export function AppLoader() {
  const isOffline = useError() === 'network';
  const [isLooking, look] = useBusy(lookForNetwork);
  return (
    <>
      <Routines />
      <ModalWindow
        animationType="fade"
        aria-label={errorTexts.configTitle}
        isAboveAll
        onRequestClose={doNothing}
        visible={isOffline}>
        <ErrorComponent
          bodyText={errorTexts.networkError}
          isLoading={isLooking}
          onCtaButtonPress={() => void look()}
        />
      </ModalWindow>
    </>
  );
}
