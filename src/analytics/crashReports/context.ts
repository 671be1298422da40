/** The app's state that is added to crash reports, and the reaction to a refused login. */
export type CrashReportContext = {
  getBagId(): string;
  getCurrentRouteName(): string;
  getPublicIp(): string | null;
  getIsNewCheckout(): boolean;
  /** The platform has refused the token that the app holds. */
  onAuthorizationDenied(): void;
};

let context: CrashReportContext | undefined;

/** Set by the root, which knows the features. Earlier reports lack this data. */
export const setCrashReportContext = (given: CrashReportContext) => {
  context = given;
};

export const getCrashReportContext = () => context;
