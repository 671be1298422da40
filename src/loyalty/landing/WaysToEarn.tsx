import { StyleSheet, View } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';

import type { SectionData } from '../content';
import { CardStyles, SerifText } from '../look';
import type { LoyaltyCampaign, LoyaltyUserDetails } from '../requests';
import { TEST_IDS } from '../testIds';
import { getReward, getStanding } from './campaigns';

interface Props {
  cmsData: SectionData<'loyalty-ways-to-earn-points'>;
  loyaltyCampaigns: LoyaltyCampaign[];
  /** None for a guest, who can't take part. */
  userData?: LoyaltyUserDetails;
  onCampaignPress: (campaign: LoyaltyCampaign) => void;
}

export const WaysToEarn = ({ cmsData, loyaltyCampaigns, userData, onCampaignPress }: Props) => (
  <>
    <View style={styles.introduction}>
      <MKText color="white" text={cmsData.header} textAlign="center" />
      <SerifText color="white" hOrP="h" mTpx={8} size={4} text={cmsData.body} textAlign="center" />
      <MKText color="white" lineHeight={24} mTpx={12} text={cmsData.subBody} textAlign="center" />
    </View>
    <View style={[CardStyles.area, CardStyles.grid]}>
      {loyaltyCampaigns.map((campaign, index) => (
        <CampaignCard
          campaign={campaign}
          key={`${campaign.title}-${index}`}
          member={userData}
          onPress={() => onCampaignPress(campaign)}
        />
      ))}
    </View>
  </>
);

type CardProps = { campaign: LoyaltyCampaign; member?: LoyaltyUserDetails; onPress: () => void };

function CampaignCard({ campaign, member, onPress }: CardProps) {
  const { amount, unit } = getReward(campaign);
  const standing = member && getStanding(campaign, member);
  const canPress = !!standing?.isInvitation;
  return (
    <OpTouch
      disabled={!canPress}
      onPress={canPress ? onPress : undefined}
      overrideOpacity
      style={[CardStyles.card, styles.card]}
      testID={TEST_IDS.WaysToEarn.card}>
      <View>
        <MKText
          text={
            <>
              <SerifText color="loyaltyPrimary" hOrP="h" size={5} text={amount} /> {unit}
            </>
          }
        />
        <SerifText mTpx={4} text={campaign.title} />
      </View>
      {standing && (
        <View style={styles.standing}>
          {standing.isDone && (
            <MKImage aria-hidden image="redCheckMark" mRpx={4.5} size={12.5} tintColor="gray101s" />
          )}
          <MKText
            bold
            color={canPress ? 'loyaltyPrimary' : 'gray101s'}
            flexShrink={1}
            size={5}
            text={standing.text}
          />
        </View>
      )}
    </OpTouch>
  );
}

const styles = StyleSheet.create({
  introduction: { backgroundColor: Colors.black19s, padding: 40 },
  card: { justifyContent: 'space-between', minHeight: 99, padding: 16 },
  standing: { alignItems: 'center', flexDirection: 'row', marginTop: 16 },
});
