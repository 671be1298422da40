type User = { id: number; traits: object };

let user: User | undefined;

/** Whom the platform's tracking speaks of. */
export const platformAnalytics = {
  getUser: () => user,
  setUser(id: number, traits: object) {
    user = { id, traits };
  },
  anonymize() {
    user = undefined;
  },
};
