/*
 * Shows the parts of the loyalty page with real content and sample members. The page's content is
 * queried, parsed into sections and searched by name, and the section found is handed to the
 * story's render function. Member data, campaigns and rewards come from fixtures, and story inputs
 * switch between states such as logged in and out. The feedback window and the history row need no
 * queried content.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { ReactNode } from 'react';

import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { parseLoyaltyCMSDataToComponentData } from '@/loyalty/content';
import type { LoyaltyCMSSection, SectionData } from '@/loyalty/content';
import { RewardHistoryRow as Row } from '@/loyalty/history/LoyaltyRewardHistoryScreen';
import * as sections from '@/loyalty/landing/ContentSections';
import { Rewards as RewardsSection } from '@/loyalty/landing/Rewards';
import { TiersScroller as Tiers } from '@/loyalty/landing/TiersScroller';
import { WaysToEarn as WaysToEarnSection } from '@/loyalty/landing/WaysToEarn';
import { LoyaltyFeedbackModal as FeedbackModal } from '@/loyalty/modals/LoyaltyFeedbackModal';
import { campaignShape } from '@/loyalty/requests';
import { contentQuery } from '@/storefront/content/contentQuery';

import { useStoryInput } from '../browser/storyInputs';
import { BRONZE_MEMBER, MOCK_CAMPAIGNS, MOCK_REDEMPTIONS, SILVER_MEMBER } from '../fixtures/loyalty';
import { OpenWindow } from '../modals/OpenWindow';

export default { title: 'Loyalty Components' };

/**
 * Stands in for navigation and the other actions, so pressing inside a section leads nowhere.
 */
const doNothing = () => {};

/** The content of the programme's page. */
const useLoyaltyRawData = () => useQuery(contentQuery('loyalty', 'loyalty')).data;

/**
 * Taken from the section type, so a misspelt name in a story fails to compile.
 */
type SectionName = LoyaltyCMSSection['name'];
/**
 * Name links the two props: with of set to loyalty-faq, the render function receives the data of
 * that section and no other.
 */
type ContentProps<Name extends SectionName> = {
  of: Name;
  children: (section: SectionData<Name>) => ReactNode;
};

/** Shows a section with its content from the platform. */
function Content<Name extends SectionName>({ of, children }: ContentProps<Name>) {
  // Undefined until the query has data; the lookup below has to cope with that.
  const rawData = useLoyaltyRawData();
  // Parses again only when the data or the name changes. The result is undefined if parsing yields
  // nothing or no section bears the name.
  const section = useMemo(
    () => parseLoyaltyCMSDataToComponentData(rawData)?.find(({ name }) => name === of),
    [rawData, of],
  );
  // Draws nothing without a section. The comparison by name does not narrow the type for the
  // compiler, so the cast states what the lookup has established.
  return section && <MKScrollView>{children(section as unknown as SectionData<Name>)}</MKScrollView>;
}

export const FAQ = () => (
  <Content of="loyalty-faq">{data => <sections.FAQ data={data} onLinkPress={doNothing} />}</Content>
);

export const Footer = () => (
  <Content of="loyalty-footer-content">
    {data => <sections.Footer data={data} onCtaPress={doNothing} />}
  </Content>
);

/**
 * Logged out is expressed by undefined user data, not by an empty member.
 */
export const Header = () => {
  const isLoggedIn = useStoryInput('logged in', false);
  return (
    <Content of="loyalty-header-content">
      {data => <sections.Header cmsData={data} userData={isLoggedIn ? SILVER_MEMBER : undefined} />}
    </Content>
  );
};

/**
 * The component is imported under another name because the story's export uses its own. The
 * wrapper supplies the visibility and the function to close.
 */
export const LoyaltyFeedbackModal = () => (
  <OpenWindow>
    {(isVisible, close) => (
      <FeedbackModal
        onRequestClose={close}
        onShowSuccessMessage={doNothing}
        title="Tell Us What You Think"
        visible={isVisible}
      />
    )}
  </OpenWindow>
);

/**
 * The points start at 350 and can be changed, to see the sample rewards with a smaller or larger
 * balance.
 */
export const Rewards = () => {
  const userPoints = useStoryInput('points user has', 350);
  return (
    <Content of="loyalty-how-to-redeem-rewards">
      {data => (
        <RewardsSection
          cmsData={data}
          onRedeemPress={doNothing}
          redemptionOptions={MOCK_REDEMPTIONS}
          userPoints={userPoints}
        />
      )}
    </Content>
  );
};

/**
 * The creation time is taken when the module loads, so it differs between sessions while the date
 * stays fixed.
 */
const REDEMPTION = {
  action: '$20 Off redeemed (Code VANTREL20-SAMPLE)',
  date: '2022-12-03',
  points: 50,
  status: 'status',
  created_at: new Date().toISOString(),
};

export const RewardHistoryRow = () => <Row index={1} item={REDEMPTION} />;

/**
 * A label for the input's list only; it never reaches the component as a tier.
 */
const NO_TIER = 'No Tier (Logged Out)';
const TIERS = [NO_TIER, 'Bronze', 'Silver', 'Gold', 'Private Client'];

/**
 * Choosing Silver passes "Silver" on, while the logged-out label becomes undefined.
 */
export const TiersScroller = () => {
  const tier = useStoryInput('Current Tier', NO_TIER, TIERS);
  return (
    <Content of="loyalty-vip-tiers-content">
      {data => <Tiers data={data} userTier={tier === NO_TIER ? undefined : tier} />}
    </Content>
  );
};

/**
 * Converted once at load, so each render passes the same array. As map also hands over the index
 * and the array, campaignShape must not give a second parameter another meaning.
 */
const campaigns = MOCK_CAMPAIGNS.map(campaignShape);

export const WaysToEarn = () => {
  const isLoggedIn = useStoryInput('logged in', false);
  return (
    <Content of="loyalty-ways-to-earn-points">
      {data => (
        <WaysToEarnSection
          cmsData={data}
          loyaltyCampaigns={campaigns}
          onCampaignPress={doNothing}
          userData={isLoggedIn ? BRONZE_MEMBER : undefined}
        />
      )}
    </Content>
  );
};

// Sets the name in the story list explicitly instead of leaving it to be derived from the export.
WaysToEarn.storyName = 'Ways To Earn';
