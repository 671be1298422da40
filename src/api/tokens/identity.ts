type Credentials = { email: string; password: string };

export type Login = Credentials & {
  /** What may be the login by now, since a request to change it has had no answer. */
  unconfirmed?: Credentials;
};

/** What the token provider needs to know about the session. */
export type Identity = {
  /** The stored login of a signed-in shopper. */
  getCredentials(): Login | undefined;
  /** The guest's id while the guest is valid. */
  getGuestId(): number | undefined;
  /** The platform accepts these credentials, the stored or unconfirmed ones. */
  onLoginAccepted(accepted: Credentials): void;
  /** The platform refuses the stored login. */
  onLoginRefused(): void;
  /** The platform no longer knows the guest. Resolves when there is a new one, or when none could be created. */
  onGuestRefused(): Promise<void>;
};

const NOBODY: Identity = {
  getCredentials: () => undefined,
  getGuestId: () => undefined,
  onLoginAccepted: () => undefined,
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
