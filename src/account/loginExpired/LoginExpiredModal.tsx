import { lateComponent } from '@/components/atoms/lateComponent';

import { endExpiryNotice, useIsExpiryNoticeDue } from './loginExpiry';

const Notice = lateComponent(async () => (await import('./LoginExpiredNotice')).LoginExpiredNotice);

/** Tells the shopper, over whatever screen is shown, that the stored login no longer works. Few ever see it. */
export function LoginExpiredModal() {
  const isVisible = useIsExpiryNoticeDue();
  return <Notice isNeeded={isVisible} onRequestClose={endExpiryNotice} visible={isVisible} />;
}
