export type FlagValue = boolean | string;

/** `value` comes from the service, or is the default. */
export type RemoteFlag<Value extends FlagValue = FlagValue> = { readonly defaultValue: Value; value: Value };

export type FlagServiceOptions = {
  apiKey: string;
  /** The app's version. */
  version: string;
  /** Called for every configuration that arrives while the app runs. */
  onConfigurationFetched: () => void;
};

export type FlagService = {
  /** Adds flags, which get the service's values with the next configuration. */
  register(container: string, flags: Record<string, RemoteFlag>): void;
  /** Sets a property by which the service chooses the flags of a shopper. */
  setCustomStringProperty(name: string, value: string): void;
  /** Rejects when no configuration can be fetched. The flags then have their values from the last run. */
  setUp(options: FlagServiceOptions): Promise<void>;
};
