import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { logBranchEvent } from '@/platform/deepLinks';

/** Tells everyone that the shopper searches. `typedText` may have led to another term. */
export function reportSearch(term: string, typedText: string): void {
  void safelyLogFirebase(() => firebaseAnalytics.logSearch({ search_term: term }), 'logSearch');
  logEventWithParams('searchInputQuery', { currentScreen: getCurrentRouteName(), searchTerm: typedText });
  logBranchEvent({ eventName: 'Search', params: { searchQuery: term } }).catch(() => undefined);
}
