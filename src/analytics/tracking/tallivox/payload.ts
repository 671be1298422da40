import { createRandomId } from '@/platform/randomId';

import type { Properties, TrackedEvent, TrackedUser } from '../types';
import { getPageEventFromLocation, getPageEventFromPageType } from './pageEvents';
import type { PageEvent } from './pageEvents';
import { pageDefinitions, systemActionParameters, trackDefinitions } from './parameters';

export type TallivoxPayload = {
  event: PageEvent | 'PageAction' | 'SystemAction';
  customerId: string | number | undefined;
  correlationId: string | null;
  tenantId: unknown;
  clientId: unknown;
  parameters: Properties;
};

export function getCustomerIdFromUser(user?: TrackedUser): string | number | undefined {
  if (!user) return '';
  return user.id && user.traits?.isGuest ? `g_${user.id}` : user.id;
}

const whoAndWhere = ({ user, context }: TrackedEvent) => ({
  customerId: getCustomerIdFromUser(user),
  correlationId: user?.localId ?? null,
  tenantId: context.tenantId,
  clientId: context.clientId,
});

/** The named values, wherever the event holds them; what stands closest to the event wins. */
function pick(names: string[], { context, properties }: TrackedEvent): Properties {
  const picked: Properties = {};
  for (const source of [context, context.app, context.event, properties]) {
    for (const name of names) if (source?.[name] !== undefined) picked[name] = source[name];
  }
  return picked;
}

const getCommonParameters = ({ timestamp }: TrackedEvent) => ({
  clientTimestamp: new Date(timestamp).toISOString(),
  uuid: createRandomId(),
});

const getPlatformSpecificParameters = ({ type, platform, context }: TrackedEvent) =>
  type === 'screen' && platform === 'mobile' ? { referrer: context.app?.referrer ?? '' } : {};

const getPageEvent = ({ event, context }: TrackedEvent): PageEvent =>
  getPageEventFromPageType(event) || getPageEventFromLocation(context.web?.location) || 'GenericPageVisited';

export function formatPageEvent(event: TrackedEvent, precalculated: Properties): TallivoxPayload {
  const pageEvent = getPageEvent(event);
  return {
    event: pageEvent,
    ...whoAndWhere(event),
    parameters: {
      ...precalculated,
      ...getPlatformSpecificParameters(event),
      ...getCommonParameters(event),
      ...pick(pageDefinitions[pageEvent], event),
    },
  };
}

export function formatTrackEvent(event: TrackedEvent, precalculated: Properties): TallivoxPayload {
  const parameters = {
    ...precalculated,
    ...getPlatformSpecificParameters(event),
    ...getCommonParameters(event),
    ...pick(trackDefinitions, event),
  };
  const isSystemAction = systemActionParameters.some(name => name in parameters);
  return { event: isSystemAction ? 'SystemAction' : 'PageAction', ...whoAndWhere(event), parameters };
}

/** Whether a payload can be sent: an action needs a tracking id (`tid`), a page visit doesn't. */
export const validateOutgoingTallivoxPayload = ({ event, parameters }: TallivoxPayload): boolean =>
  !(event === 'PageAction' || event === 'SystemAction') || !!parameters.tid;
