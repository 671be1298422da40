import { format } from 'date-fns/format';
import { FlatList, StyleSheet, View } from 'react-native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKScrollView, PAGE_LIST_PROPS } from '@/components/molecules/lists/MKScrollView';
import { useRootNavigation, useRootRoute } from '@/navigation/screenNavigation';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { regexDiscountOff } from '../landing/campaigns';
import { GoldButton, SerifText } from '../look';
import { getRewardCode } from '../requests';
import type { LoyaltyHistoryItem } from '../requests';
import { TEST_IDS } from '../testIds';

const NO_ITEMS: LoyaltyHistoryItem[] = [];
const getTime = ({ created_at }: LoyaltyHistoryItem) => new Date(created_at).getTime();

/** The points that a member has earned and spent, latest first. */
export function LoyaltyRewardHistoryScreen() {
  const { historyItems = NO_ITEMS } = useRootRoute<'LoyaltyRewardHistoryScreen'>().params ?? {};
  const { goBack } = useRootNavigation();
  const items = [...historyItems].sort((a, b) => getTime(b) - getTime(a));

  if (items.length === 0) return <RewardHistoryEmptyState onCtaPress={goBack} />;
  return (
    <MKContainer>
      <FlatList
        {...PAGE_LIST_PROPS}
        data={items}
        keyExtractor={({ action }, index) => `${action}-${index}`}
        renderItem={({ item, index }) => <RewardHistoryRow index={index} item={item} />}
      />
    </MKContainer>
  );
}

type RowProps = { item: LoyaltyHistoryItem; /** From 0. */ index: number };

export function RewardHistoryRow({ item, index }: RowProps) {
  const { action, points } = item;
  const code = regexDiscountOff.test(action) && getRewardCode(item);
  return (
    <View
      style={[styles.row, { backgroundColor: index % 2 === 0 ? Colors.white : Colors.gray239s }]}
      testID={TEST_IDS.RewardHistory.row}>
      <View style={styles.action}>
        <MKText color="gray101s" text={code ? `${action} redeemed (Code ${code})` : action} />
        <MKText color="gray101s" mTpx={4} size={3} text={formatDay(item)} />
      </View>
      <MKText
        color="gray101s"
        style={styles.points}
        text={`${points > 0 ? '+' : ''}${points} Pts`}
        textAlign="right"
      />
    </View>
  );
}

/** "" for an invalid date. */
const formatDay = (item: LoyaltyHistoryItem) =>
  Number.isNaN(getTime(item)) ? '' : format(getTime(item), 'MMM dd, yyyy');

const RewardHistoryEmptyState = ({ onCtaPress }: { onCtaPress?: () => void }) => (
  <MKScrollView contentContainerStyle={styles.empty}>
    <MKImage aria-hidden image="loyalty" size={48} />
    <SerifText hOrP="h" mTpx={16} size={4} text="Start Earning!" />
    <MKText
      color="gray101s"
      lineHeight={26}
      mTpx={12}
      size={1}
      text="As you start to earn Vantrel points, they will appear here for you to track your balance. The more points you earn, the larger your discounts become."
      textAlign="center"
    />
    <GoldButton mTpx={32} onPress={onCtaPress} text="RETURN TO VANTREL" width="100%" />
  </MKScrollView>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    paddingHorizontal: 20,
    paddingVertical: 16,
    width: '100%',
  },
  action: { flex: 3, paddingRight: 12 },
  empty: {
    alignItems: 'center',
    flexGrow: 1,
    justifyContent: 'center',
    padding: DEFAULT_PAD_HORIZONTAL,
  },
  points: { flex: 1 },
});
