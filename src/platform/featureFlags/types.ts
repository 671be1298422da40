export type FlagValue = boolean | string;

/** `value` is what the service says, or the default where it says nothing. */
export type RemoteFlag<Value extends FlagValue = FlagValue> = { readonly defaultValue: Value; value: Value };

export type FlagServiceOptions = {
  apiKey: string;
  /** The app's version. */
  version: string;
  /** Hears of every configuration, the first and those that follow during the run. */
  onConfigurationFetched: () => void;
};

export type FlagService = {
  /** From the next configuration on these flags have the service's values. */
  register(container: string, flags: Record<string, RemoteFlag>): void;
  /** What the service may choose a shopper's values by. */
  setCustomStringProperty(name: string, value: string): void;
  /** Fails when there is no configuration to be had; the flags then have the values of the last run. */
  setUp(options: FlagServiceOptions): Promise<void>;
};
