/** What the token provider asks of the session. */
export type Identity = {
  getCredentials(): { email: string; password: string } | undefined;
  /** The guest's id while the guest is valid. */
  getGuestId(): number | undefined;
  getIsRegistered(): boolean;
  /** The platform refuses the stored login of a signed-in shopper. */
  onLoginRefused(): void;
  /** The platform does not know the guest any more. */
  onGuestRefused(): void;
};

let identity: Identity | undefined;

export const setIdentity = (given: Identity) => {
  identity = given;
};

export function getIdentity(): Identity {
  if (!identity) throw new Error('The session has not provided its identity yet');
  return identity;
}
