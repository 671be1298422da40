import { useEffect, useState } from 'react';

import { hideWelcome, useIsWaitingForShop } from '@/account/onboarding/earlyStart';
import { getDoesBagHaveError, getIsBagInitialized, getIsBagLoading } from '@/bag/slice';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { useTrueAfter } from '@/hooks/timers';
import { useRefresh } from '@/hooks/useBusy';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { network } from '@/platform/network';
import { restartApp } from '@/platform/restart';
import { getIsUserInitialized, getUserProfileError } from '@/session/slices/profile';
import { useStoreSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { ButtonStyles } from '@/styles/buttons';
import { convertWidth } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

const LOGO = { width: convertWidth(253.5), height: convertWidth(30), marginBottom: DEFAULT_PAD_VERTICAL };
/** How long, in ms, a shopper waits before a restart is offered. */
const RESTART_OFFER_DELAY = 12000;
const CONTENT = { paddingHorizontal: DEFAULT_PAD_HORIZONTAL };

const hasBagFailed = ({ user, bag }: RootState) =>
  getIsUserInitialized(user) &&
  !getIsBagInitialized(bag) &&
  !getIsBagLoading(bag) &&
  !!getDoesBagHaveError(bag);

/** The user or the bag could not be fetched, so the shopper has to try again. */
const hasStartFailed = (state: RootState) => !!getUserProfileError(state.user) || hasBagFailed(state);

/** How long, in ms, a new shopper waits on the first slides before this page explains the delay. */
const LONGEST_WELCOME = 3000;

/** Hides the early onboarding slides when this page has an error to show. */
function useWelcomeAbove(hasFailed: boolean) {
  const hasWaited = useTrueAfter(LONGEST_WELCOME, useIsWaitingForShop());
  useEffect(() => {
    if (hasFailed || hasWaited) hideWelcome();
  }, [hasFailed, hasWaited]);
}

type Props = { isCovered: boolean; onRefresh: () => Promise<void> };

/** Stands in for the app while the start gate is closed. */
export function AppLaunchLoading({ isCovered, onRefresh }: Props) {
  const hasFailed = useStoreSelector(hasStartFailed);
  useWelcomeAbove(hasFailed);
  const hasWaitedLong = useTrueAfter(RESTART_OFFER_DELAY);

  // The first slides give way to a failure.
  if (isCovered && !hasFailed) return null;
  return (
    <MKContainer alignItems="center" justifyContent="center" style={CONTENT}>
      <MKImage image="logo" dimensions={LOGO} resizeMode="contain" />
      {hasFailed ? <StartError onRefresh={onRefresh} /> : <StillLoading hasWaitedLong={hasWaitedLong} />}
    </MKContainer>
  );
}

/** Offers a restart, because a platform that doesn't answer causes an error only after minutes. */
const StillLoading = ({ hasWaitedLong }: { hasWaitedLong: boolean }) => (
  <>
    <LoadingSpinner size="large" />
    <MKText text={errorTexts.stillBootingUp} textAlign="center" mTpx={16} />
    {hasWaitedLong && (
      <MKView flexDirection="row" mTpx={16} width="100%">
        <RestartButton />
      </MKView>
    )}
  </>
);

function StartError({ onRefresh }: { onRefresh: () => Promise<void> }) {
  // A failure of the new attempt shows here again.
  const { isRefreshing, refresh } = useRefresh(onRefresh);
  const [isOnline, setIsOnline] = useState(true);
  useEffect(() => network.onChange(isReachable => isReachable !== null && setIsOnline(isReachable)), []);
  useFnAfterValueBecomesTruthy(isOnline, () => void refresh());

  return (
    <>
      <MKText text={errorTexts.errorBootingUp} textAlign="center" />
      <MKView flexDirection="row" mTpx={16} width="100%">
        <MKButton
          text={errorTexts.refresh}
          onPress={() => void refresh()}
          disabled={isRefreshing}
          disableType="spin"
          containerStyle={ButtonStyles.fullFlex}
          mRpx={16}
        />
        <RestartButton />
      </MKView>
    </>
  );
}

const RestartButton = () => (
  <MKButton
    text={buttonTexts.restart}
    onPress={() => void restartApp()}
    backgroundColor="white"
    containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder]}
  />
);
