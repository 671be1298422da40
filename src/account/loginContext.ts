/** Where the shopper was asked for a login. It decides where a login or a new account leads. */
export type LoginContext = 'ONBOARDING' | 'CHECKOUT' | 'CART';

/** What the shopper was doing there is over; elsewhere it goes on. */
export const leadsHome = (context?: LoginContext) => context === 'ONBOARDING' || context === 'CHECKOUT';
