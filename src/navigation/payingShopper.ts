import { getStoreState } from '@/store/getStore';
import { pause } from '@/utils/pause';

import { getCurrentRouteName } from './rootNavigation';
import { isNavDisabled } from './useDisableNav';

const CONFIRMATIONS = ['OrderConfirmationScreen', 'NewOrderConfirmationScreen'];
const CHECK_INTERVAL = 100;

/** The confirmation of a paid order is open. */
export const isReadingThanks = () => CONFIRMATIONS.includes(getCurrentRouteName());

/** A payment is running, or the shopper is reading its confirmation. */
export const isPaying = () => isNavDisabled() || isReadingThanks();

async function waitWhile(isBusy: () => boolean): Promise<void> {
  while (isBusy()) await pause(CHECK_INTERVAL);
}

/**
 * Whatever would take a payment or its confirmation away has to wait for this. An open alert may say why a payment has
 * failed, or ask again how it ended.
 */
export const untilPaid = () => waitWhile(() => isPaying() || getStoreState().alert.visible);
export const untilThanksAreLeft = () => waitWhile(isReadingThanks);
