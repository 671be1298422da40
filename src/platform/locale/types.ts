/** The shopper's language and region as this device keeps them from one start to the next. */
export type LocaleModule = {
  /** The stored choice, else the device's own language code, such as "zh-Hans-CN". Read once at start. */
  readonly language: string;
  /** The stored choice, else the device's own region code, such as "FR". Read once at start. */
  readonly region: string;
  /** Keeps a language for the next start. */
  setAppLanguage(language: string): Promise<void>;
  /** Keeps a region for the next start. */
  setAppRegion(region: string): Promise<void>;
  /** Calls the listener with each language or region that another browser tab has stored. Not needed on phones. */
  onStoredElsewhere(listener: (choice: string) => void): () => void;
};
