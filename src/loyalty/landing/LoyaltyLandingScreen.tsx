import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';

import { LoginModal } from '@/account/login/LoginModal';
import { logEvent, logEventWithParams } from '@/analytics/events';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import { FullError } from '@/components/molecules/errors/FullError';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { useBusy, useRefresh } from '@/hooks/useBusy';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { prepareFont } from '@/platform/fonts';
import { RefreshControl } from '@/platform/refreshControl';
import { useIsUserLoggedIn, useRegisteredProfile } from '@/session/hooks';
import { LOYALTY_FONT_FAMILY, LOYALTY_FONT_FAMILY_BOLD } from '@/styles/fonts';

import { useLoyaltyCMS } from '../content';
import type { LoyaltyCampaign, LoyaltyRedemptionOption } from '../requests';
import { TEST_IDS } from '../testIds';
import { isFirstLoad, useLoyaltyAPI } from '../useLoyaltyAPI';
import { LoyaltyBirthdayModal } from '../modals/LoyaltyBirthdayModal';
import { LoyaltyFeedbackModal } from '../modals/LoyaltyFeedbackModal';
import { LoyaltyNewsletterSignup } from '../modals/LoyaltyNewsletterSignup';
import { LoyaltyRewardConfirmationModal } from '../modals/LoyaltyRewardConfirmationModal';
import { FAQ, Footer, Header } from './ContentSections';
import { Rewards } from './Rewards';
import { TiersScroller } from './TiersScroller';
import { useCampaigns } from './useCampaigns';
import { useLoyaltyScrollEngagement } from './useLoyaltyScrollEngagement';
import { WaysToEarn } from './WaysToEarn';

// Starts loading the fonts together with this module, which is preloaded before the screen opens.
[LOYALTY_FONT_FAMILY, LOYALTY_FONT_FAMILY_BOLD].forEach(prepareFont);

type ModalName = 'birthday' | 'faq' | 'feedback' | 'login' | 'newsletter';

/** Members see their rewards first. */
const GUEST_ORDER = ['header', 'waysToEarn', 'tiers', 'rewards', 'faq', 'footer'] as const;
const MEMBER_ORDER = ['header', 'rewards', 'waysToEarn', 'tiers', 'faq', 'footer'] as const;

/** How long, in ms, the platform needs to add the points of an action. */
const COUNTING_TIME = 1000;

/** The page of the loyalty programme. */
export function LoyaltyLandingScreen() {
  const isLoggedIn = useIsUserLoggedIn();
  const content = useLoyaltyCMS();
  const loyalty = useLoyaltyAPI(isLoggedIn);
  const { userDetails, campaigns } = loyalty;
  const { isRefreshing, refresh } = useRefresh(() =>
    Promise.all([loyalty.refetchAll(), content.isError && content.refetch()]),
  );

  const [isBusy, whileBusy] = useBusy((act: () => Promise<unknown>) => act());
  const refetchUserDetails = () => void whileBusy(loyalty.refetchUserDetails);
  const recordActionAndRefetch = (actionName: string) =>
    whileBusy(async () => {
      await loyalty.recordAction(actionName);
      await loyalty.refetchAll(COUNTING_TIME);
    });

  const [openModal, setOpenModal] = useState<ModalName>();
  const [rewardToConfirm, setRewardToConfirm] = useState<LoyaltyRedemptionOption>();
  /** A modal closes only itself: the request of a dismissed one may end while another modal is open. */
  const modalProps = (name: ModalName) => ({
    visible: openModal === name,
    onRequestClose: () => setOpenModal(current => (current === name ? undefined : current)),
  });
  // Resets everything that is open when another member signs in.
  const memberId = useRegisteredProfile()?.id;
  const [shownMemberId, setShownMemberId] = useState(memberId);
  if (memberId !== shownMemberId) {
    setShownMemberId(memberId);
    setOpenModal(undefined);
    setRewardToConfirm(undefined);
  }

  const { banner, show: showSuccess } = useFlashBanner();
  const { handleScroll } = useLoyaltyScrollEngagement(isLoggedIn);
  const handleCampaignPress = useCampaigns({ recordActionAndRefetch, openModal: setOpenModal, whileBusy });

  const renderPage = () => {
    if (loyalty.isLoading || isFirstLoad(content)) return <FullHeightLoading />;
    if (!content.data || (isLoggedIn && !userDetails)) {
      return <FullError handlePressFromError={() => void refresh()} isLoading={isRefreshing} />;
    }
    return (
      <MKScrollView
        onScroll={handleScroll}
        refreshControl={<RefreshControl onRefresh={() => void refresh()} refreshing={isRefreshing} />}
        scrollEventThrottle={500}
        testID={TEST_IDS.LoyaltyLandingScreen.flatList}>
        <Sections
          content={content.data}
          loyalty={loyalty}
          onCampaignPress={handleCampaignPress}
          onRedeemPress={option => {
            setRewardToConfirm(option);
            // Points may have been spent on another device since the page was opened.
            void loyalty.refetchUserDetails();
          }}
          openModal={setOpenModal}
        />
      </MKScrollView>
    );
  };

  const birthdayCampaign = campaigns?.find(({ type }) => type === 'BirthdayCampaign');
  const birthdayModal = modalProps('birthday');
  return (
    <MKContainer>
      <FlashBanner {...banner} useDefaultPaddingV />
      {renderPage()}
      {isBusy && (
        <FullHeightLoading
          backgroundColor="black50"
          loadingSpinnerProps={{ color: 'white' }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Fragment key={memberId}>
        <LoyaltyBirthdayModal
          closeModal={birthdayModal.onRequestClose}
          message={birthdayCampaign?.extra_copy1 ?? ''}
          refetchUserDetails={refetchUserDetails}
          visible={birthdayModal.visible}
        />
        {userDetails && (
          <LoyaltyRewardConfirmationModal
            closeModal={() => setRewardToConfirm(undefined)}
            refetchUserDetails={refetchUserDetails}
            rewardData={rewardToConfirm}
            userDetails={userDetails}
          />
        )}
        <LoyaltyNewsletterSignup
          {...modalProps('newsletter')}
          recordActionAndRefetch={actionName => void recordActionAndRefetch(actionName)}
        />
        <LoyaltyFeedbackModal
          {...modalProps('feedback')}
          onShowSuccessMessage={showSuccess}
          title={content.data?.feedback?.title ?? ''}
        />
      </Fragment>
      <LoginModal {...modalProps('login')} />
      <WebViewModal mkModalProps={modalProps('faq')} url={content.data?.faq?.webUrl ?? ''} />
    </MKContainer>
  );
}

type SectionsProps = {
  content: NonNullable<ReturnType<typeof useLoyaltyCMS>['data']>;
  loyalty: ReturnType<typeof useLoyaltyAPI>;
  onCampaignPress: (campaign: LoyaltyCampaign) => void;
  onRedeemPress: (option: LoyaltyRedemptionOption) => void;
  openModal: (name: ModalName) => void;
};

/** The sections of the page. Those without content or data are left out. */
function Sections({ content, loyalty, onCampaignPress, onRedeemPress, openModal }: SectionsProps) {
  const isLoggedIn = useIsUserLoggedIn();
  const { navigate } = useRootNavigation();
  const { userDetails, campaigns, redemptionOptions } = loyalty;

  const join = (event: 'loyaltyJoinVantrelHeader' | 'loyaltyJoinVantrelFooter') => {
    logEvent(event);
    openModal('login');
  };
  const openHistory = () => {
    logEvent('loyaltyRewardsHistory');
    navigate('LoyaltyRewardHistoryScreen', { historyItems: userDetails?.history_items });
  };

  const { header, waysToEarn, tiers, rewards, faq, footer, feedback } = content;
  const sections = {
    header: header && (
      <Header
        cmsData={header}
        onCtaPress={isLoggedIn ? openHistory : () => join('loyaltyJoinVantrelHeader')}
        userData={userDetails}
      />
    ),
    waysToEarn: waysToEarn && campaigns && (
      <WaysToEarn
        cmsData={waysToEarn}
        loyaltyCampaigns={campaigns}
        onCampaignPress={onCampaignPress}
        userData={userDetails}
      />
    ),
    tiers: tiers && <TiersScroller data={tiers} userTier={userDetails?.vip_tier_name} />,
    rewards: rewards && redemptionOptions && (
      <Rewards
        cmsData={rewards}
        onRedeemPress={option => {
          logEventWithParams('loyaltyRedeemNow', { couponRedeemed: option.name });
          onRedeemPress(option);
        }}
        redemptionOptions={redemptionOptions}
        userPoints={userDetails?.points_balance}
      />
    ),
    faq: faq && (
      <FAQ
        data={faq}
        onLinkPress={() => {
          logEvent('loyaltyFAQ');
          openModal('faq');
        }}
      />
    ),
    footer: isLoggedIn
      ? feedback && (
          <Footer
            data={feedback}
            onCtaPress={() => {
              logEvent('loyaltyLeaveFeedback');
              openModal('feedback');
            }}
          />
        )
      : footer && <Footer data={footer} onCtaPress={() => join('loyaltyJoinVantrelFooter')} />,
  };

  return (isLoggedIn ? MEMBER_ORDER : GUEST_ORDER).map(name => (
    <Fragment key={name}>{sections[name]}</Fragment>
  ));
}
