import { useEffect, useEffectEvent, useState } from 'react';

import { useBusy } from '@/hooks/useBusy';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useDisableNav } from '@/navigation/useDisableNav';
import { useStoreDispatch } from '@/store/hooks';

import { describeFailure } from '../forms';
import { doSaveAccount } from './doSaveAccount';
import type { AccountChanges } from './doSaveAccount';

/** Saves the changes and returns to the account tab, which shows a confirmation. The screen is locked until then. */
export function useSaveAccount(onFailure: (text: string) => void) {
  const { navigate } = useRootNavigation();
  const dispatch = useStoreDispatch();
  const [result, setResult] = useState<string>();
  // In an effect, because `useDisableNav` unlocks the screen only with the next render.
  const returnToTab = useEffectEvent((text: string) =>
    navigate('AccountScreen', { flashBannerProps: { text } }),
  );
  useEffect(() => {
    if (result) returnToTab(result);
  }, [result]);

  const [isSaving, save] = useBusy(async (changes: AccountChanges) => {
    try {
      await dispatch(doSaveAccount(changes));
      const { detailsUpdated, passwordChanged } = createAccountTexts;
      const texts = [changes.details && detailsUpdated, changes.newPassword && passwordChanged];
      setResult(texts.filter(Boolean).join(' '));
    } catch (error) {
      const { tryAgain } = createAccountTexts;
      onFailure(describeFailure(error, { otherwise: tryAgain, refused: errorTexts.incorrectPassword }));
    }
  });
  useDisableNav(isSaving);
  return { isSaving, save };
}
