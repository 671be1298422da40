import { useState } from 'react';

import { doClearProductStore } from '@/catalog/products/slice';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { setAppRegionAndLanguage } from '@/localization/changeLocale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { doClearUserTracking } from '@/session/slices/viewHistory';
import { useStoreDispatch } from '@/store/hooks';
import { pause } from '@/utils/pause';

type Choice = Parameters<typeof setAppRegionAndLanguage>[0];

/** How long, in ms, the cleared store gets to be written before the app restarts. */
const SAVING_TIME = 500;

/** Clears products and view history of the old region, and restarts the app in the new one. */
export function useChangeLocale() {
  const dispatch = useStoreDispatch();
  const setAlertProps = useSetAlertProps();
  const [isChanging, setIsChanging] = useState(false);

  const changeLocale = async (choice: Choice) => {
    setIsChanging(true);
    dispatch(doClearUserTracking());
    dispatch(doClearProductStore());
    await pause(SAVING_TIME);
    const isStored = await setAppRegionAndLanguage(choice);
    if (!isStored) setAlertProps({ title: errorTexts.genericAPIError });
    // On success the button stays busy until the restart. On failure it can be pressed again.
    setIsChanging(isStored);
  };
  return { isChanging, changeLocale };
}
