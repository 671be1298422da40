import { useEffect, useState } from 'react';

import { useStoreSelector } from '@/store/hooks';

import { useHideAlert } from './hooks';
import type { XMKAlertModal } from './XMKAlertModal';

/** By then the first screen is there, and a lost network perhaps back. */
const PAUSE = 3000;

/**
 * The one alert of the app. The root shows it above every screen; any code raises it through the store. The app can
 * start without the code of its window: that is loaded a little later, or when it is needed.
 */
export function MKAlertModal() {
  const alert = useStoreSelector(state => state.alert);
  const hideAlert = useHideAlert();
  const [Window, setWindow] = useState<typeof XMKAlertModal>();
  const [failures, setFailures] = useState(0);

  useEffect(() => {
    if (Window) return undefined;
    const load = () =>
      import('./XMKAlertModal').then(
        loaded => setWindow(() => loaded.XMKAlertModal),
        () => setFailures(failures + 1),
      );
    const timer = setTimeout(load, alert.visible && failures === 0 ? 0 : PAUSE);
    return () => clearTimeout(timer);
  }, [Window, alert.visible, failures]);

  return Window ? <Window {...alert} hideAlert={hideAlert} /> : null;
}
