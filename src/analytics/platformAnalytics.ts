import type { Integration } from './tracking/Integration';
import type {
  AnalyticsHandle,
  LoadData,
  PlainStore,
  Properties,
  TrackedEvent,
  TrackedUser,
} from './tracking/types';
import { createUserIdentity } from './tracking/userIdentity';

/** A method takes a narrower type of options than the one declared: each integration has its own. */
type IntegrationClass = {
  shouldLoad(): boolean;
  createInstance(options?: object, loadData?: LoadData, analytics?: AnalyticsHandle): Integration | undefined;
};

/** One failing integration must not affect the others. */
async function ignoreFailure(act: () => unknown) {
  try {
    await act();
  } catch {
    // Tracking must not disturb the shopper.
  }
}

/**
 * Passes each event to every integration, with the user and context at that moment. Events before `ready()` are queued.
 */
function createAnalyticsCore() {
  const identity = createUserIdentity();
  const registered = new Map<string, () => void>();
  const loaded: Integration[] = [];
  const contexts = new Set<() => Properties>();
  let waiting: (() => void)[] | undefined = [];

  const tellAll = (tell: (integration: Integration) => unknown) => {
    for (const integration of loaded) void ignoreFailure(() => tell(integration));
  };

  function dispatch(
    happened: Pick<TrackedEvent, 'type' | 'event' | 'properties'>,
    eventContext: Properties = {},
  ) {
    const moment = { ...happened, timestamp: Date.now(), platform: 'mobile' as const };
    const { id, traits } = identity.get();
    const deliver = () => {
      const context = Object.assign({}, ...[...contexts].map(provide => provide()), { event: eventContext });
      const { localId } = identity.get();
      tellAll(integration => integration.track({ ...moment, context, user: { id, traits, localId } }));
    };
    if (waiting) waiting.push(deliver);
    else deliver();
  }

  const core = {
    get isReady() {
      return !waiting;
    },
    /** Where the core keeps its own ids from one start to the next. */
    setStorage: (store: PlainStore) => identity.setStore(store),
    /** A name is taken once in a run: registering it again changes nothing. */
    addIntegration(name: string, integration: IntegrationClass, options?: object) {
      if (registered.has(name)) return;
      const load = () => {
        const wantsTo = integration.shouldLoad();
        const instance = wantsTo && integration.createInstance(options, { user: identity.get() }, core);
        if (instance) loaded.push(instance);
      };
      registered.set(name, load);
      if (core.isReady) void ignoreFailure(load);
    },
    /** Adds a function whose result is merged into the context of every event. */
    addContext: (provide: () => Properties) => void contexts.add(provide),
    /** Loads the integrations; from then on events flow. */
    async ready() {
      await identity.whenLoaded();
      if (!waiting) return;
      const early = waiting;
      waiting = undefined;
      for (const load of registered.values()) void ignoreFailure(load);
      for (const deliver of early) deliver();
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
      dispatch({ type: 'track', event: name, properties }, eventContext),
  };
  return core;
}

/** Hands what the shopper does to the integrations that track it, each event with the user and the context. */
export const platformAnalytics = createAnalyticsCore();
