import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollViewInstance } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { makeCardRow } from '@/platform/cardRow';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';

import type { SectionData } from '../content';
import { GoldFrame, SerifText } from '../look';

const BRONZE = [
  '2x Point multiplier on Mirelka Apparel',
  'Event access (pop ups, exclusive events)',
  'Early access to sales events',
  'Weekend Deals',
];
const SILVER = [
  ...BRONZE,
  'Birthday discount',
  'Free domestic ground shipping & intl shipping',
  'Access to points events',
  'Exclusive discounts',
];
const GOLD = [...SILVER, 'Priority customer care', 'Extended returns', 'Giveaways'];
const PRIVATE_CLIENT = [...GOLD, 'Dedicated personal stylist', 'Product sourcing'];

const TIER_INFO = [
  { name: 'Bronze', requirements: 'Mirelka account required. Free to join.', benefits: BRONZE },
  { name: 'Silver', requirements: 'Reserved for members who have spent more than $500', benefits: SILVER },
  { name: 'Gold', requirements: 'Reserved for members who have spent more than $1000', benefits: GOLD },
  {
    name: 'Private Client',
    requirements: 'Exclusively reserved for our most loyal members. Private Client level is by invite only.',
    benefits: PRIVATE_CLIENT,
  },
];

interface Props {
  data: SectionData<'loyalty-vip-tiers-content'>;
  /** The member's; none for a guest. */
  userTier?: string;
}

const SIDE = 16;
const CARD_WIDTH = 280;
const GAP = 24;
const STEP = CARD_WIDTH + GAP;

/** The scroll offset at which each card is centred. The first and the last card can only reach the edge. */
const PLACES = TIER_INFO.map((_, index) => {
  const isAtEdge = index === 0 || index === TIER_INFO.length - 1;
  return index * STEP - (isAtEdge ? 0 : WIDTH / 2 - SIDE - CARD_WIDTH / 2);
});
const { row, card } = makeCardRow(PLACES);

/** Every member has at least the first tier, also when the platform sends an unknown name. */
const findTier = (userTier: string) =>
  Math.max(
    TIER_INFO.findIndex(({ name }) => name === userTier),
    0,
  );

/** The tiers side by side, with the member's own in sight. */
export function TiersScroller({ data, userTier }: Props) {
  const scroller = useRef<ScrollViewInstance>(null);
  const ownIndex = userTier ? findTier(userTier) : undefined;
  const ownPlace = ownIndex === undefined ? undefined : PLACES[ownIndex];

  const showOwnTier = useCallback(() => {
    if (ownPlace !== undefined) scroller.current?.scrollTo({ x: ownPlace, animated: false });
  }, [ownPlace]);
  useEffect(showOwnTier, [showOwnTier]);

  return (
    <View style={styles.section}>
      <GoldFrame style={styles.introduction}>
        <MKText color="gray101s" text={data.header} textAlign="center" />
        <SerifText color="loyaltyPrimary" hOrP="h" mTpx={8} size={5} text={data.body} textAlign="center" />
      </GoldFrame>
      <MKScrollView
        {...row}
        contentContainerStyle={styles.cards}
        horizontal
        // Phones can't scroll before the layout.
        onContentSizeChange={showOwnTier}
        ref={scroller}>
        {TIER_INFO.map((tier, index) => (
          <TierCard {...tier} isOwn={index === ownIndex} key={tier.name} />
        ))}
      </MKScrollView>
    </View>
  );
}

type TierCardProps = (typeof TIER_INFO)[number] & { isOwn: boolean };

const TierCard = ({ name, requirements, benefits, isOwn }: TierCardProps) => (
  <View style={[styles.card, card]}>
    <View style={styles.head}>
      <View style={isOwn && styles.pill}>
        <SerifText accessibilityRole="header" color={isOwn ? 'black19s' : 'white'} size={1} text={name} />
      </View>
      {isOwn && <MKText color="white" letterSpacing={1} size={5} text="YOUR TIER" />}
    </View>
    <View style={styles.body}>
      <MKText color="gray101s" lineHeight={20} mBpx={12} size={3} text={requirements} />
      {benefits.map(benefit => (
        <View key={benefit} style={styles.benefit}>
          <MKText aria-hidden color="gray101s" flexShrink={0} lineHeight={20} size={3} text="  •  " />
          <MKText color="gray101s" flexShrink={1} lineHeight={20} size={3} text={benefit} />
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { backgroundColor: Colors.white, paddingBottom: 40, paddingTop: 24 },
  introduction: { marginBottom: 24, marginHorizontal: SIDE, paddingHorizontal: 32, paddingVertical: 40 },
  cards: { gap: GAP, paddingHorizontal: SIDE },
  card: { backgroundColor: Colors.gray239s, borderRadius: 4, width: CARD_WIDTH },
  head: {
    alignItems: 'center',
    backgroundColor: Colors.black19s,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    flexDirection: 'row',
    height: 54,
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  pill: { backgroundColor: Colors.white, borderRadius: 24, paddingHorizontal: 16, paddingVertical: 4 },
  body: { padding: 16 },
  benefit: { flexDirection: 'row', marginTop: 4 },
});
