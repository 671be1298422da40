/**
 * The shopper's steps go to this service. Features log their own events through `events`, and the service's
 * standard ones here, within `safelyLogFirebase`.
 */
export { analyticsService as firebaseAnalytics } from '@/platform/analytics';
