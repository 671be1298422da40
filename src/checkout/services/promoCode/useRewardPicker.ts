/*
 * Joins the loyalty options with the rewards that the store lists as the member's own, and offers
 * those within reach to a picker. Only the chosen id is kept as state; the reward is looked up in
 * the current list, so a choice that drops out of the list reads as none.
 */
import { useMemo, useState } from 'react';

import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from '@/loyalty/requests';
import { getOwnRewards } from '@/loyalty/unusedRewards';
import { useStoreSelector } from '@/store/hooks';

type Loyalty = { redemptionOptions?: LoyaltyRedemptionOption[]; userDetails?: LoyaltyUserDetails };

/** The rewards that the member's points are enough for, or have already been spent on, and the one that is chosen. */
export function useRewardPicker({ redemptionOptions, userDetails }: Loyalty) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const [selectedId, setSelectedId] = useState<number>();
  // Counts as 0 while the details are missing, so unpaid rewards that cost points stay hidden.
  const userPoints = userDetails?.points_balance ?? 0;
  const ownRewards = useStoreSelector(({ user }) => getOwnRewards(user));
  // With 300 points, an unpaid reward of 500 is dropped, but a paid one stays whatever its amount.
  const rewards = useMemo(
    () =>
      (redemptionOptions ?? [])
        .map(option => ({ ...option, isPaid: ownRewards.some(({ optionId }) => optionId === option.id) }))
        .filter(({ amount, isPaid }) => isPaid || amount <= userPoints),
    [redemptionOptions, ownRewards, userPoints],
  );
  const pickerItems = useMemo(
    () =>
      rewards.map(({ id, name, amount, isPaid }) => {
        const label = isPaid ? name : `${name} (${amount} points)`;
        return { key: label, props: { label, value: id } };
      }),
    [rewards],
  );

  return {
    userPoints,
    hasEnoughPointsToRedeem: rewards.length > 0,
    selected: rewards.find(({ id }) => id === selectedId),
    openPicker: () => setIsPickerOpen(true),
    closePicker: () => setIsPickerOpen(false),
    /** Props of the `MKPicker`. Closing it with "Done" chooses the reward in its middle. */
    pickerProps: {
      isVisible: isPickerOpen,
      pickerItems,
      selectedValue: selectedId,
      onValueChange: setSelectedId,
      onDone: () => setIsPickerOpen(false),
      onCancel() {
        // `onValueChange` has already stored a choice by now, so closing alone would keep it. An
        // earlier choice is cleared too.
        setSelectedId(undefined);
        setIsPickerOpen(false);
      },
    },
  };
}
