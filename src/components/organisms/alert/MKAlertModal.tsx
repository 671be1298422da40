import { useStoreSelector } from '@/store/hooks';

import { useHideAlert } from './hooks';
import { XMKAlertModal } from './XMKAlertModal';

/** The one alert of the app. The root shows it above every screen; any code raises it through the store. */
export function MKAlertModal() {
  const alert = useStoreSelector(state => state.alert);
  return <XMKAlertModal {...alert} hideAlert={useHideAlert()} />;
}
