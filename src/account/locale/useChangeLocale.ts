import { doClearProductStore } from '@/catalog/products/actions';
import { setAppRegionAndLanguage } from '@/localization/changeLocale';
import { doClearUserTracking } from '@/session/tracking/reducer';
import { useStoreDispatch } from '@/store/hooks';

type Choice = Parameters<typeof setAppRegionAndLanguage>[0];

/** So long the emptied store has to reach the disk before the app restarts. */
const SAVING_TIME = 500;

/** Forgets what was seen of the old region's shop and starts the app again in the new one. */
export function useChangeLocale() {
  const dispatch = useStoreDispatch();
  return (choice: Choice) => {
    dispatch(doClearUserTracking());
    dispatch(doClearProductStore());
    setTimeout(() => void setAppRegionAndLanguage(choice), SAVING_TIME);
  };
}
