import { createAnalyticsCore } from './tracking/createAnalyticsCore';

/** Hands what the shopper does to the integrations that track it, each event with the user and the context. */
export const platformAnalytics = createAnalyticsCore();
