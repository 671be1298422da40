import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKHeading } from '@/components/atoms/MKHeading';
import { MKView } from '@/components/atoms/MKView';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { accountScreenTexts } from '@/localization/texts/accountScreenTexts';
import { useHomeTabNavigation, useHomeTabsRootRoute } from '@/navigation/screenNavigation';
import { useIsProfileLoading, useIsUserLoggedIn, useUserEmail, useUserProfileError } from '@/session/hooks';
import { ButtonStyles } from '@/styles/buttons';
import { SharedStyles } from '@/styles/layout';

import { LoginModal } from '../login/LoginModal';
import { AccountRow } from './AccountRow';
import { getAccountScreenSections } from './getAccountScreenSections';
import { SPACING } from './ShopperBlocks';
import { TEST_IDS } from './testIds';
import { useAskToLogOut } from './useAskToLogOut';
import { VersionLine } from './VersionLine';

const BANNER_TIME = 5000;

/** The account tab: who is signed in, orders, the shop's web pages, the region. */
export function AccountScreen() {
  'use no memo'; // The tab is open as long as the app is, and its sections follow flags.
  useIsFocused(); // Renders it when it comes into view.
  const isRegistered = useIsUserLoggedIn();
  const hasEmail = !!useUserEmail();
  const isLoading = useIsProfileLoading();
  const { banner, show } = useFlashBanner();
  const [isLoginVisible, setIsLoginVisible] = useState(false);
  const askToLogOut = useAskToLogOut(show);
  const sections = getAccountScreenSections(isRegistered);

  useMessages({ openLogin: () => setIsLoginVisible(true), show });
  useProfileErrors(text => {
    // The login modal shows its own errors.
    if (!isLoginVisible) show(text);
  });

  return (
    <MKContainer>
      <FlashBanner {...banner} timeout={BANNER_TIME} useDefaultPaddingV />
      {/* Another shopper begins at the top. */}
      <MKScrollView contentContainerStyle={SharedStyles.defaultPadX} key={String(isRegistered)}>
        {sections.map(
          ({ title, rows }, index) =>
            rows.length > 0 && (
              <MKView key={index} testID={TEST_IDS.getAccountScreenSectionTestId(title ?? index)}>
                {title && <MKHeading mVpx={SPACING / 2}>{title}</MKHeading>}
                {rows.map(row => (
                  <AccountRow key={row.label} onPressLogin={() => setIsLoginVisible(true)} row={row} />
                ))}
              </MKView>
            ),
        )}
        {hasEmail && (
          <MKButton
            containerStyle={ButtonStyles.full}
            disabled={isLoading}
            disableType="spin"
            mBpx={20}
            mTpx={SPACING}
            onPress={askToLogOut}
            text={accountScreenTexts.logout}
          />
        )}
        <Divider />
        <VersionLine />
      </MKScrollView>
      <LoginModal onRequestClose={() => setIsLoginVisible(false)} visible={isLoginVisible} />
    </MKContainer>
  );
}

/**
 * Handles route parameters of other screens: opens the login or shows a message. Each parameter is removed at once, so
 * that it takes effect only once.
 */
function useMessages({ openLogin, show }: { openLogin: () => void; show: (text: string) => void }) {
  const { setParams } = useHomeTabNavigation();
  const { showLoginModal, flashBannerProps } = useHomeTabsRootRoute<'AccountScreen'>().params ?? {};
  const takeLogin = useEffectEvent(() => {
    setParams({ showLoginModal: false });
    openLogin();
  });
  const takeBanner = useEffectEvent((text: string) => {
    setParams({ flashBannerProps: undefined });
    show(text);
  });
  useEffect(() => {
    if (showLoginModal) takeLogin();
  }, [showLoginModal]);
  useEffect(() => {
    if (flashBannerProps) takeBanner(flashBannerProps.text);
  }, [flashBannerProps]);
}

/** Shows errors of profile operations, unless another screen covers this one and shows them itself. */
function useProfileErrors(show: (text: string) => void) {
  const error = useUserProfileError();
  const { isFocused } = useHomeTabNavigation();
  useFnAfterValueHasChanged(error, () => {
    if (error && isFocused()) show(error);
  });
}
