/** Where the main stack and the tabs begin. */
export const INITIAL_SCREENS = { Root: 'AuthLandingScreen', HomeTabs: 'HomeScreen' } as const;
