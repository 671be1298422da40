import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { isValueInclusivelyBetween } from '@/localization/format/measures';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { ReferAFriendBanner } from './ReferAFriendBanner';

/** The referral banner is shown once in a grid: after so many products, or at the end of a shorter grid. */
export const NUM_ITEMS_TO_SHOW_REFERRAL_BANNER_AFTER = 8;

const ListBanner = () =>
  getIsFeatureFlagEnabled('showReferAFriendBanners') && (
    <ReferAFriendBanner source="app-plp" style={styles.banner} />
  );

type FooterProps = {
  data: readonly unknown[];
  /** Further products are on their way. */
  isLoading: boolean;
};

/** The end of a grid. */
export function ProductListFooter({ data, isLoading }: FooterProps) {
  if (isLoading) return <LoadingSpinner size="large" style={styles.spinner} />;
  // After the last row there is no separator.
  const end = NUM_ITEMS_TO_SHOW_REFERRAL_BANNER_AFTER;
  return isValueInclusivelyBetween({ value: data.length, start: 1, end }) && <ListBanner />;
}

/** The props that a list passes to its separators. */
type SeparatorProps = { leadingItem?: readonly unknown[] };

/**
 * Renders the separators of a grid, one of which is the banner. The component doesn't change when more products load.
 */
export function useProductListSeparator(data: readonly unknown[]) {
  const eighth = data[NUM_ITEMS_TO_SHOW_REFERRAL_BANNER_AFTER - 1];
  return useMemo(
    () =>
      function ProductListSeparator({ leadingItem }: SeparatorProps) {
        return eighth !== undefined && leadingItem?.[1] === eighth && <ListBanner />;
      },
    [eighth],
  );
}

const styles = StyleSheet.create({
  banner: { marginVertical: DEFAULT_PAD_VERTICAL },
  spinner: { alignSelf: 'center', marginVertical: DEFAULT_PAD_VERTICAL },
});
