import type { ProductLabel } from '../model/types';

/** Marks a product that is sold out and can only be waited for. */
export const NOTIFY_ME_ID = 3801;
export const NOTIFY_ME_LABEL = 'Notify Me';

export const hasNotifyMeLabel = (label?: ProductLabel): boolean =>
  label?.id === NOTIFY_ME_ID || label?.name === NOTIFY_ME_LABEL;
