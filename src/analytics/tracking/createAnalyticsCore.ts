import type { Integration } from './Integration';
import type { PlainStore, Properties, TrackedEvent, TrackedUser } from './types';
import { createUserIdentity } from './userIdentity';

type Occurrence = Pick<TrackedEvent, 'type' | 'event' | 'properties'> & { eventContext?: Properties };

/** An integration's failure is its own. */
async function contain(act: () => unknown) {
  try {
    await act();
  } catch {
    // Tracking is never worth a disturbed shopper.
  }
}

/**
 * Hands each event, with the user and the context of its moment, to every integration. What happens before
 * the core is ready waits for it.
 */
export function createAnalyticsCore() {
  const identity = createUserIdentity();
  const integrations = new Map<string, Integration | undefined>();
  const contexts = new Set<() => Properties>();
  let waiting: TrackedEvent[] | undefined = [];

  const tellAll = (tell: (integration: Integration) => unknown) => {
    for (const integration of integrations.values()) if (integration) void contain(() => tell(integration));
  };

  function dispatch({ type, event, properties, eventContext = {} }: Occurrence) {
    const context = Object.assign({}, ...[...contexts].map(provide => provide()), { event: eventContext });
    const record = { type, event, properties, context, timestamp: Date.now(), platform: 'mobile' } as const;
    if (waiting) waiting.push({ ...record, user: identity.get() });
    else tellAll(integration => integration.track({ ...record, user: identity.get() }));
  }

  const core = {
    get isReady() {
      return !waiting;
    },
    /** Where the core keeps its own ids from one start to the next. */
    setStorage: (store: PlainStore) => identity.setStore(store),
    /** A name is taken once in a run; the same integration given again changes nothing. */
    addIntegration(name: string, integration: typeof Integration, options?: object) {
      if (integrations.has(name)) return;
      const wantsTo = integration.shouldLoad();
      integrations.set(name, wantsTo ? integration.createInstance(options, { user: identity.get() }, core) : undefined);
    },
    /** What the provider answers at each event is added to that event's context. */
    addContext: (provide: () => Properties) => void contexts.add(provide),
    /** Completes when events flow. */
    async ready() {
      await identity.whenLoaded();
      const { localId } = identity.get();
      const early = waiting ?? [];
      waiting = undefined;
      for (const event of early) {
        tellAll(integration => integration.track({ ...event, user: { ...event.user, localId } }));
      }
    },
    setUser(id?: number, traits?: object) {
      identity.set(id, traits);
      tellAll(integration => integration.onSetUser(identity.get()));
    },
    /** Forgets who the shopper was. */
    anonymize: () => core.setUser(),
    async user<Field extends keyof TrackedUser>(field: Field): Promise<TrackedUser[Field]> {
      await identity.whenLoaded();
      return identity.get()[field];
    },
    screen: (name: string, properties: object = {}) =>
      dispatch({ type: 'screen', event: name, properties: properties as Properties }),
    track: (name: string, properties: Properties, eventContext?: Properties) =>
      dispatch({ type: 'track', event: name, properties, eventContext }),
  };
  return core;
}

export type AnalyticsCore = ReturnType<typeof createAnalyticsCore>;
