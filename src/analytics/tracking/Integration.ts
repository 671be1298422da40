import type { AnalyticsHandle, LoadData, TrackedEvent, TrackedUser } from './types';

/** What listens to the tracked events. It says by `shouldLoad` that it wants to, and makes its own instance. */
export class Integration<Options extends object = object> {
  readonly options: Options;
  readonly loadData: LoadData | undefined;
  readonly strippedDownAnalytics: AnalyticsHandle | undefined;

  constructor(options = {} as Options, loadData?: LoadData, strippedDownAnalytics?: AnalyticsHandle) {
    this.options = options;
    this.loadData = loadData;
    this.strippedDownAnalytics = strippedDownAnalytics;
  }

  track(_event: TrackedEvent): void | Promise<void> {}
  setConsent(_consent: object): void {}
  onSetUser(_user: TrackedUser): void {}

  static shouldLoad(_consent?: object): boolean {
    return false;
  }

  static createInstance(
    _options?: object,
    _loadData?: LoadData,
    _strippedDownAnalytics?: AnalyticsHandle,
  ): Integration | undefined {
    return undefined;
  }
}
