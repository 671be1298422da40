import { useEffect } from 'react';

import { useAppJustBackgrounded, useAppJustForegrounded } from '@/hooks/appFocus';
import { getTimeStamp, removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';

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
