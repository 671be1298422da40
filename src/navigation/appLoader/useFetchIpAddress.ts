import { useEffect } from 'react';

import { useSetUserPublicIp } from '@/session/hooks';
import { fetchIp } from '@/session/requests';

/** Crash reports carry the device's public address. Without one they say less. */
export function useFetchIpAddress() {
  const setUserPublicIp = useSetUserPublicIp();
  useEffect(() => {
    fetchIp().then(setUserPublicIp, () => undefined);
  }, [setUserPublicIp]);
}
