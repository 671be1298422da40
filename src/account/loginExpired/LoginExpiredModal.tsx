import { lateComponent } from '@/components/atoms/lateComponent';

import { endExpiryNotice, useIsExpiryNoticeDue } from './loginExpiry';

const Notice = lateComponent(async () => (await import('./LoginExpiredNotice')).LoginExpiredNotice);

/** Tells the shopper that the stored login no longer works. */
export function LoginExpiredModal() {
  const isVisible = useIsExpiryNoticeDue();
  return <Notice isNeeded={isVisible} onRequestClose={endExpiryNotice} visible={isVisible} />;
}
