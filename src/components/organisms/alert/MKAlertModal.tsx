import { useEffect, useState } from 'react';

import { useStoreSelector } from '@/store/hooks';

import { useHideAlert } from './hooks';
import type { XMKAlertModal } from './XMKAlertModal';

/** By then the first screen is there. */
const AFTER_START = 3000;

/**
 * The one alert of the app. The root shows it above every screen; any code raises it through the store. The app can
 * start without the code of its window: that is loaded a little later, or when it is needed.
 */
export function MKAlertModal() {
  const alert = useStoreSelector(state => state.alert);
  const hideAlert = useHideAlert();
  const [Window, setWindow] = useState<typeof XMKAlertModal>();

  useEffect(() => {
    if (Window) return undefined;
    const load = () =>
      import('./XMKAlertModal').then(
        loaded => setWindow(() => loaded.XMKAlertModal),
        // Without a network the next alert tries again.
        () => undefined,
      );
    const timer = setTimeout(load, alert.visible ? 0 : AFTER_START);
    return () => clearTimeout(timer);
  }, [Window, alert.visible]);

  return Window ? <Window {...alert} hideAlert={hideAlert} /> : null;
}
