import { useMemo, useState } from 'react';

import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from '@/loyalty/requests';

type Loyalty = { redemptionOptions?: LoyaltyRedemptionOption[]; userDetails?: LoyaltyUserDetails };

/** The rewards that the member's points are enough for, and the one that is chosen. */
export function useRewardPicker({ redemptionOptions, userDetails }: Loyalty) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const [selectedId, setSelectedId] = useState<number>();
  const userPoints = userDetails?.points_balance ?? 0;
  const rewards = useMemo(
    () => (redemptionOptions ?? []).filter(({ amount }) => amount <= userPoints),
    [redemptionOptions, userPoints],
  );
  const pickerItems = useMemo(
    () =>
      rewards.map(({ id, name, amount }) => ({
        key: String(id),
        props: { label: `${name} (${amount} points)`, value: id },
      })),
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
        setSelectedId(undefined);
        setIsPickerOpen(false);
      },
    },
  };
}
