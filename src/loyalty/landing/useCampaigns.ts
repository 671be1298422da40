import { useEffect, useEffectEvent, useRef } from 'react';

import { logEvent } from '@/analytics/events';
import { useAppJustCameIntoFocus } from '@/hooks/appFocus';
import { shopContacts } from '@/localization/shopContacts';
import { useHomeTabNavigation } from '@/navigation/screenNavigation';
import { openWebURL } from '@/platform/contact';
import { isPushNotifPermitted, openSettings } from '@/platform/permissions';

import type { LoyaltyCampaign } from '../requests';

/** The platform's names of custom actions. */
const INSTAGRAM = 'instagramFollow';
export const NEWSLETTER = 'newsletterSignup';
const PUSH = 'Push Notification Signup';

interface Page {
  /** Resolves when the page shows the new points. */
  recordActionAndRefetch: (actionName: string) => Promise<unknown>;
  openModal: (name: 'birthday' | 'newsletter') => void;
  /** Covers the page with a spinner meanwhile. */
  whileBusy: (act: () => Promise<unknown>) => Promise<unknown>;
}

/** Returns the press handler of campaigns. An action outside the app is recorded when the member returns. */
export function useCampaigns({ recordActionAndRefetch, openModal, whileBusy }: Page) {
  const { navigate } = useHomeTabNavigation();
  const actionOutside = useRef<string>(undefined);
  const hasReturned = useAppJustCameIntoFocus();

  /**
   * Opens something outside the app, and remembers the action to record on return. If opening fails, nothing is
   * recorded.
   */
  const leaveFor = async (actionName: string, open: () => Promise<boolean>) => {
    actionOutside.current = actionName;
    if (!(await open())) actionOutside.current = undefined;
  };

  const followOnInstagram = () => leaveFor(INSTAGRAM, () => openWebURL(shopContacts.instagramURL));

  const signUpForPush = (isFirstTry: boolean) =>
    whileBusy(async () => {
      if (await isPushNotifPermitted()) {
        logEvent('loyaltyPushSignup');
        await recordActionAndRefetch(PUSH);
      } else if (isFirstTry) {
        await leaveFor(PUSH, openSettings);
      }
    });

  const finishOutside = useEffectEvent(() => {
    const actionName = actionOutside.current;
    actionOutside.current = undefined;
    if (actionName === PUSH) void signUpForPush(false);
    if (actionName === INSTAGRAM) {
      logEvent('loyaltyInstagramFollow');
      void recordActionAndRefetch(INSTAGRAM);
    }
  });
  useEffect(() => {
    if (hasReturned) finishOutside();
  }, [hasReturned]);

  return ({ type, action_name: actionName }: LoyaltyCampaign) => {
    if (type === 'BirthdayCampaign') openModal('birthday');
    if (type === 'CustomActionCampaign') {
      if (actionName === INSTAGRAM) void followOnInstagram();
      if (actionName === NEWSLETTER) openModal('newsletter');
      if (actionName === PUSH) void signUpForPush(true);
    }
    if (type === 'PointsForPurchasesCampaign') {
      logEvent('loyaltyShopNow');
      navigate('ShopScreen');
    }
  };
}
