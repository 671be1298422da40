/** On a phone the navigation takes screens that nobody sees out of the view by itself. */
export const hideCoveredScreens = () => undefined;
