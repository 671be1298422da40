/** What a crash report says of the moment it was made, and what a refused login sets off. */
export type CrashReportContext = {
  getBagId(): string;
  getCurrentRouteName(): string;
  getPublicIp(): string | null;
  getIsNewCheckout(): boolean;
  /** The platform has refused the token that the app holds. */
  onAuthorizationDenied(): void;
};

let context: CrashReportContext | undefined;

/** The root knows the features that can tell; reports made before that say less. */
export const setCrashReportContext = (given: CrashReportContext) => {
  context = given;
};

export const getCrashReportContext = () => context;
