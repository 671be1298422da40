import { platformAnalytics } from '../platformAnalytics';
import type { Properties } from './types';
import { eventTypes } from './vocabulary';
import type { EventType } from './vocabulary';

/** Reports something done with a product. Ask `getTallivoxTrackingIdFromScreen` for its `tid`. */
export function tallivoxTrackEvent(
  eventType: EventType,
  properties: Properties & { tid: number | undefined },
  eventContext: Properties = {},
): void {
  if (!properties.tid) throw new Error('Tallivox event needs a tracking id');
  platformAnalytics.track(eventTypes[eventType], properties, eventContext);
}
