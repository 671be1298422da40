import { useEffect, useRef } from 'react';

import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { ENABLE_OTA_UPDATES } from '@/platform/build';
import { updates } from '@/platform/updates';
import { useIsUserPastOnboarding } from '@/session/hooks';

import { XCodePushListener } from './XCodePushListener';

/** Tells the shopper of a new version of the app's code that waits for a restart. */
export function CodePushListener() {
  const listener = useRef<XCodePushListener>(null);
  useEffect(
    () =>
      ENABLE_OTA_UPDATES
        ? updates.follow(status => listener.current?.codePushStatusDidChange(status))
        : undefined,
    [],
  );

  return (
    <XCodePushListener
      ref={listener}
      setAlertProps={useSetAlertProps()}
      userIsPastOnboarding={useIsUserPastOnboarding()}
    />
  );
}
