import { lateComponent } from '@/components/atoms/lateComponent';
import { useTrueAfter } from '@/hooks/timers';
import { useStoreSelector } from '@/store/hooks';

import { useHideAlert } from './slice';

const Window = lateComponent(async () => (await import('./XMKAlertModal')).XMKAlertModal);

/** How long, in ms, to wait before the alert's code is loaded, so that it doesn't delay the first screen. */
const LOADED_AFTER = 3000;

/**
 * The app's global alert. Any code can show it through the store. Its code is loaded some time after the start, or when
 * the first alert is shown.
 */
export function MKAlertModal() {
  const alert = useStoreSelector(state => state.alert);
  const hideAlert = useHideAlert();
  const hasStarted = useTrueAfter(LOADED_AFTER);
  return <Window {...alert} hideAlert={hideAlert} isNeeded={hasStarted || alert.visible} />;
}
