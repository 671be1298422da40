import { constants } from '@/api/constants';
import { turns } from '@/platform/turns';
import type { AppStore } from '@/store/getStore';

import { getIsAnyBagItemLoading } from './slice';

const BAG_CHANGE = 'bag-change';

/** Lets other browser tabs know while a change of the bag is on its way, so that none of them orders it as it was. */
export function showBagChanges({ getState, subscribe }: AppStore): void {
  let end: (() => void) | undefined;
  subscribe(() => {
    if (getIsAnyBagItemLoading(getState().bag)) {
      end ??= turns.startUse(BAG_CHANGE);
    } else {
      end?.();
      end = undefined;
    }
  });
}

/** Resolves when no browser tab is changing the bag any more. */
export const untilTabsAreAtRest = () => turns.inTurn(BAG_CHANGE, () => Promise.resolve(), constants.timeout);
