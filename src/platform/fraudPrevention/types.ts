/** Reports visited pages to the fraud prevention service. */
export type FraudPrevention = {
  start(shopName: string, sessionId: string): void;
  logRequest(url: string): void;
};
