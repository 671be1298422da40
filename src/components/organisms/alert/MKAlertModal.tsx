import { lateComponent } from '@/components/atoms/lateComponent';
import { useTrueAfter } from '@/hooks/timers';
import { useStoreSelector } from '@/store/hooks';

import { useHideAlert } from './slice';

const Window = lateComponent(async () => (await import('./XMKAlertModal')).XMKAlertModal);

/** By then the first screen is there. */
const LOADED_AFTER = 3000;

/**
 * The one alert of the app. The root shows it above every screen; any code raises it through the store. The app can
 * start without the code of its window: that is loaded a little later, or when it is needed.
 */
export function MKAlertModal() {
  const alert = useStoreSelector(state => state.alert);
  const hideAlert = useHideAlert();
  const hasStarted = useTrueAfter(LOADED_AFTER);
  return <Window {...alert} hideAlert={hideAlert} isNeeded={hasStarted || alert.visible} />;
}
