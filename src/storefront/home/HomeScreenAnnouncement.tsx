import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewInstance } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { rootNavigate } from '@/navigation/rootNavigation';
import { openBranchURL } from '@/platform/deepLinks';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { useIsInSight } from '../modules/place';
import type { AnnouncementModule } from './homeModules';
import { useCountdown } from './useCountdown';

/** Where a tap leads: the first of the targets that the editors have set. */
function findTarget({
  productSet,
  productCategory,
  branchLink,
}: AnnouncementModule): (() => void) | undefined {
  if (productSet?.setId) {
    const { setId, title } = productSet;
    return () => rootNavigate('ProductSetListingsScreen', { slugOrId: setId, title });
  }
  if (productCategory?.id) {
    const { id, name } = productCategory;
    return () => rootNavigate('ProductListingsScreen', { categoryId: parseInt(id, 10), categoryName: name });
  }
  return branchLink ? () => void openBranchURL(branchLink) : undefined;
}

/** A black bar with a line of news. It may count down to a moment, after which it is gone. */
export function HomeScreenAnnouncement({ announcement }: { announcement: AnnouncementModule }) {
  const bar = useRef<ViewInstance>(null);
  const { label, hasEnded } = useCountdown(announcement, useIsInSight(bar));
  if (hasEnded) return null;

  const openTarget = findTarget(announcement);
  const handlePress = () => {
    logEventWithParams('homepageModuleTap', { title: announcement.text });
    openTarget?.();
  };
  return (
    <View ref={bar}>
      <OpTouch disabled={!openTarget} onPress={openTarget && handlePress} overrideOpacity style={styles.bar}>
        <MKText
          color="white"
          size={5}
          style={styles.label}
          text={label}
          textAlign="center"
          textTransform="uppercase"
        />
      </OpTouch>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.black,
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL / 2,
    paddingVertical: 8,
    width: '100%',
  },
  // Digits of one width, else the line would tremble with every second.
  label: { fontVariant: ['tabular-nums'] },
});
