import { useEffect } from 'react';

import { openBranchURL } from '@/platform/deepLinks';
import { IOS } from '@/platform/device';
import { pushService } from '@/platform/push';
import type { InAppMessageClick } from '@/platform/push/types';
import { settings } from '@/platform/settings';

import { openNotification } from './links/openNotification';

const OPEN_HANDLER_DELAY = 200;

const LINK_PREFIX = 'branchURL:';

/** A message names its link in a way that only iOS hands on whole. */
function openMessageLink({ name, url }: InAppMessageClick) {
  if (IOS && name === 'branchURL' && url?.includes('branchURL')) {
    void openBranchURL(url.replace(LINK_PREFIX, '')).catch(() => undefined);
  }
}

export function useInitializeOneSignal() {
  useEffect(() => {
    pushService.start(settings.ONESIGNAL_APP_ID);
    pushService.setInAppMessageClickHandler(openMessageLink);
    const timer = setTimeout(
      () => pushService.setNotificationOpenedHandler(data => void openNotification(data)),
      OPEN_HANDLER_DELAY,
    );
    return () => clearTimeout(timer);
  }, []);
}
