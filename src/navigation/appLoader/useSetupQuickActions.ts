import { useEffect } from 'react';

import { useToggleSearchVisibility } from '@/browse/search/hooks';
import { commonTexts } from '@/localization/texts/commonTexts';
import { quickActions } from '@/platform/quickActions';
import type { QuickAction } from '@/platform/quickActions/types';
import { useIsUserPastOnboarding } from '@/session/hooks';

import { rootNavigate } from '../rootNavigation';
import { useOpenAboveHome } from './useOpenAboveHome';

const LISTEN_DELAY = 2500;

/** The same word in every language. */
const SEARCH = 'Search';

/** By the title that the shopper reads in the menu of the app's icon. */
const quickActionScreenMap = () =>
  new Map([
    [commonTexts.cart, 'CartScreen'],
    [commonTexts.shop, 'ShopScreen'],
    [commonTexts.account, 'AccountScreen'],
  ] as const);

const fillMenu = () =>
  quickActions.setItems([
    { title: SEARCH, icon: 'search' },
    { title: commonTexts.shop, icon: 'shop' },
    { title: commonTexts.cart, icon: 'bag' },
    { title: commonTexts.account, icon: 'account' },
  ]);

export function useSetupQuickActions() {
  const hasPassedOnboarding = useIsUserPastOnboarding();
  const toggleSearchVisibility = useToggleSearchVisibility();
  const openAboveHome = useOpenAboveHome();

  useEffect(fillMenu, []);

  useEffect(() => {
    const handle = ({ title = '' }: QuickAction = {}) => {
      if (!hasPassedOnboarding) return;
      const screen = quickActionScreenMap().get(title);
      if (screen) openAboveHome(() => rootNavigate(screen));
      else if (title === SEARCH) openAboveHome(() => toggleSearchVisibility(true));
    };
    handle(quickActions.takeLaunchAction());

    // iOS reports the action that started the app once more as if it were a new one.
    let stopListening: (() => void) | undefined;
    const timer = setTimeout(() => {
      stopListening = quickActions.addListener(handle);
    }, LISTEN_DELAY);
    return () => {
      clearTimeout(timer);
      stopListening?.();
    };
  }, [hasPassedOnboarding, toggleSearchVisibility, openAboveHome]);
}
