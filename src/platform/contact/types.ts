export type Email = { to: string[]; cc?: string[]; bcc?: string[]; subject: string; body: string };

/** Ways out of the app. Opening fails when the phone has nothing to open it with. */
export type Contact = {
  composeEmail(email: Email): Promise<void>;
  /** The shopper confirms the call before it starts. */
  dial(phoneNumber: string): Promise<void>;
  openOutside(url: string): Promise<void>;
};
