export type Properties = Record<string, unknown>;

export type TrackedUser = {
  id?: number;
  /** The platform's record of the shopper. */
  traits?: Properties;
  /** Identifies this installation in the tracking service, independent of the user. */
  localId: string;
};

type EventContext = Properties & {
  culture?: string;
  /** Facts of the app, and facts of this event. */
  app?: Properties;
  event?: Properties;
  /** Of a web page: its address. Screens of the app have none. */
  web?: { location?: { href?: string } };
};

export type TrackedEvent = {
  type: 'screen' | 'page' | 'track';
  /** The screen's name, or the name of what happened. */
  event: string;
  properties: Properties;
  context: EventContext;
  user?: TrackedUser;
  /** In ms since 1970. */
  timestamp: number;
  platform?: 'mobile' | 'web';
};

/** What an integration learns when it is loaded. */
export type LoadData = { user: TrackedUser };

/** What an integration may do with the core. */
export type AnalyticsHandle = { track(name: string, properties: Properties): void };

export type PlainStore = {
  read(key: string): Promise<string | null>;
  write(key: string, value: string): Promise<void>;
};
