type Credentials = { email: string; password: string };

export type Login = Credentials & {
  /** What the login may have been changed to: the answer to the change is lost. */
  unconfirmed?: Credentials;
};

/** What the token provider asks of the session. */
export type Identity = {
  getCredentials(): Login | undefined;
  /** The guest's id while the guest is valid. */
  getGuestId(): number | undefined;
  getIsRegistered(): boolean;
  /** The platform takes the unconfirmed login, and no longer the other. */
  onLoginChanged(): void;
  /** The platform refuses the stored login of a signed-in shopper. */
  onLoginRefused(): void;
  /** The platform does not know the guest any more. Ends when there is another one, or none to be had. */
  onGuestRefused(): Promise<void>;
};

const NOBODY: Identity = {
  getCredentials: () => undefined,
  getGuestId: () => undefined,
  getIsRegistered: () => false,
  onLoginChanged: () => undefined,
  onLoginRefused: () => undefined,
  onGuestRefused: async () => undefined,
};

let identity: Identity | undefined;

export const setIdentity = (given: Partial<Identity>) => {
  identity = { ...NOBODY, ...given };
};

export function getIdentity(): Identity {
  if (!identity) throw new Error('The session has not provided its identity yet');
  return identity;
}
