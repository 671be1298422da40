import { StyleSheet, View } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';

import type { SectionData } from '../content';
import { CardStyles, GoldButton, SerifText } from '../look';
import type { LoyaltyRedemptionOption } from '../requests';
import { TEST_IDS } from '../testIds';

interface Props {
  cmsData: SectionData<'loyalty-how-to-redeem-rewards'>;
  redemptionOptions: LoyaltyRedemptionOption[];
  /** None for a guest, and where the platform doesn't name them. */
  userPoints?: number;
  onRedeemPress: (option: LoyaltyRedemptionOption) => void;
}

export const Rewards = ({ cmsData, redemptionOptions, userPoints, onRedeemPress }: Props) => (
  <View style={CardStyles.area}>
    <MKText color="gray101s" text={cmsData.title} />
    <SerifText color="loyaltyPrimary" hOrP="h" mTpx={4} size={4} text={cmsData.header} />
    {userPoints !== undefined && (
      <MKText bold color="gray101s" mTpx={12} size={3} text={`${userPoints} POINTS AVAILABLE`} />
    )}
    <View style={[CardStyles.grid, styles.cards]}>
      {redemptionOptions.map(option => (
        <RewardCard
          key={option.id}
          onRedeemPress={() => onRedeemPress(option)}
          option={option}
          userPoints={userPoints}
        />
      ))}
    </View>
  </View>
);

type CardProps = { option: LoyaltyRedemptionOption; userPoints?: number; onRedeemPress: () => void };

function RewardCard({ option, userPoints, onRedeemPress }: CardProps) {
  const isTooDear = userPoints !== undefined && option.amount > userPoints;
  return (
    <View style={CardStyles.card} testID={TEST_IDS.Rewards.card}>
      <MKText color="white" size={4} style={styles.head} text={option.cost_text} />
      <View style={styles.body}>
        <SerifText color="loyaltyPrimary" hOrP="h" size={5} text={option.name} />
        <MKText color="gray101s" mTpx={4} size={4} text={option.description} />
        {userPoints !== undefined && (
          <GoldButton
            accessibilityLabel={`REDEEM NOW, ${option.name}`}
            backgroundColor={isTooDear ? 'gray101s' : 'loyaltyPrimary'}
            disabled={isTooDear}
            mTpx={8}
            mkTextProps={{ pHpx: 0, size: 4 }}
            onPress={onRedeemPress}
            text="REDEEM NOW"
          />
        )}
      </View>
    </View>
  );
}

/** On a small phone the head still has room for its line. */
const SIDE = Math.min(16, convertWidth(16));

const styles = StyleSheet.create({
  cards: { marginTop: 16 },
  head: {
    backgroundColor: Colors.black19s,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    paddingHorizontal: SIDE,
    paddingVertical: 12,
  },
  body: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: SIDE, paddingVertical: 16 },
});
