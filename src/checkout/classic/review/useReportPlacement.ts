/*
 * Hands out a function that passes a placed order to the analytics services and, for a shopper who
 * signs up, also sends the newsletter events. The caller gets no promise back, so it cannot wait
 * for the reports.
 */
import { logEventWithParams } from '@/analytics/events';
import { postBluecoreOptInEvent } from '@/analytics/marketing/bluecore';
import { getHashedEmail } from '@/analytics/personalisation/getHashedEmail';
import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import type { CheckoutResponse } from '@/checkout/services/order';
import { postBluecoreAndDYEvents } from '@/checkout/services/purchaseEvents';

type Placement = { order: CheckoutResponse; email: string; isSigningUp: boolean };

/** Reports that an order is being placed, and subscribes to the newsletter if wanted. Runs in the background. */
export function useReportPlacement() {
  const reportDYEvent = useReportUserDYEvent();

  const signUp = async (email: string) => {
    // Has its own catch and isn't awaited, so a rejected opt-in doesn't hold back the event below.
    postBluecoreOptInEvent(email).catch(() => undefined);
    const properties = {
      dyType: 'newsletter-subscription-v1',
      hashedEmail: await getHashedEmail(email),
    } as const;
    reportDYEvent({ events: [{ name: 'Newsletter Subscription', properties }] });
  };
  return ({ order, email, isSigningUp }: Placement) => {
    postBluecoreAndDYEvents(order, email);
    if (isSigningUp) signUp(email).catch(() => undefined);
    // Logged for both choices, as the string 'true' or 'false'.
    logEventWithParams('newsletterSignUp', { isSigningUpForNewsletter: String(isSigningUp) });
  };
}
