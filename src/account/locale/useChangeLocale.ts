import { useState } from 'react';

import { doClearProductStore } from '@/catalog/products/slice';
import { setAppRegionAndLanguage } from '@/localization/changeLocale';
import { doClearUserTracking } from '@/session/slices/viewHistory';
import { useStoreDispatch } from '@/store/hooks';

type Choice = Parameters<typeof setAppRegionAndLanguage>[0];

/** How long, in ms, the emptied store has to reach the disk before the app restarts. */
const SAVING_TIME = 500;

/** Forgets what was seen of the old region's shop and starts the app again in the new one. */
export function useChangeLocale() {
  const dispatch = useStoreDispatch();
  const [isChanging, setIsChanging] = useState(false);

  const changeLocale = async (choice: Choice) => {
    setIsChanging(true);
    dispatch(doClearUserTracking());
    dispatch(doClearProductStore());
    await new Promise(resolve => setTimeout(resolve, SAVING_TIME));
    // The old page may stay in sight for a while. A choice that could not be kept can be saved again.
    setIsChanging(await setAppRegionAndLanguage(choice));
  };
  return { isChanging, changeLocale };
}
