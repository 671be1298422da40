/** Tells the fraud prevention service how someone moves through the shop. */
export type FraudPrevention = {
  start(shopName: string, sessionId: string): void;
  logRequest(url: string): void;
};
