import { lateComponent } from '@/components/atoms/lateComponent';
import { useStoreSelector } from '@/store/hooks';

import { useHideAlert } from './slice';

const Window = lateComponent(async () => (await import('./XMKAlertModal')).XMKAlertModal);

/** The app's global alert. Any code can show it through the store. */
export function MKAlertModal() {
  const alert = useStoreSelector(state => state.alert);
  const hideAlert = useHideAlert();
  return <Window {...alert} hideAlert={hideAlert} isNeeded={alert.visible} />;
}
