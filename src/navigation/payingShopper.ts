import { turns } from '@/platform/turns';
import { OPEN_CHECKOUT } from '@/session/operations/guest';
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

/** An open alert may say why a payment has failed, or ask again how it ended. */
export const isReading = () => isReadingThanks() || getStoreState().alert.visible;

async function waitWhile(isBusy: () => boolean | Promise<boolean>): Promise<void> {
  while (await isBusy()) {
    await pause(CHECK_INTERVAL);
    // Between two steps of a payment, such as an alert and its "Retry", nobody seems to pay for a moment.
    if (!(await isBusy())) await pause(CHECK_INTERVAL);
  }
}

const mustNotBeInterrupted = () => isNavDisabled() || isReading();

/** Whatever would take a payment or its confirmation away has to wait for this. */
export const untilPaid = () => waitWhile(mustNotBeInterrupted);
/** Whatever would also take away what is being typed has to wait for this. */
export const untilCheckoutIsLeft = () =>
  waitWhile(async () => mustNotBeInterrupted() || turns.isInUse(OPEN_CHECKOUT));
/** Thanks for another payment have to wait for this. */
export const untilAllIsRead = () => waitWhile(isReading);
