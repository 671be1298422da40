import { useEffect } from 'react';

import { useAppJustBackgrounded, useAppJustForegrounded } from '@/hooks/appFocus';
import { openBranchURL } from '@/platform/deepLinks';
import { IOS } from '@/platform/device';
import { pushService } from '@/platform/push';
import { getTimeStamp, removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import type { InAppMessageClick } from '@/platform/push/types';
import { settings } from '@/platform/settings';
import { useRegisteredProfile } from '@/session/hooks';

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

/** Campaigns can reach those who have left the app some time ago. */
export function useSetOneSignalAppStateTags() {
  const hasLeft = useAppJustBackgrounded();
  const hasReturned = useAppJustForegrounded();

  useEffect(() => {
    if (hasLeft) setOneSignalTags({ appBackgroundedAt: getTimeStamp() });
  }, [hasLeft]);
  useEffect(() => {
    if (hasReturned) removeOneSignalTags('appBackgroundedAt');
  }, [hasReturned]);
}

/**
 * The push service knows a signed-in shopper by the account's id. It may still have that of a member whose login has expired
 * while the app was closed.
 */
export function useSetOneSignalUserTags() {
  const id = useRegisteredProfile()?.id;
  useEffect(() => {
    if (id !== undefined) {
      pushService.setExternalUserId(String(id));
      setOneSignalTags({ externalUserId: String(id) });
    } else {
      // The tags must be removed first, because they belong to the service's current user.
      (['email', 'firstName', 'lastName'] as const).forEach(removeOneSignalTags);
      pushService.removeExternalUserId();
    }
  }, [id]);
}
