import { enableScreens } from 'react-native-screens';

/** In a browser screens that nobody sees would be laid out and painted beneath the one on top, unless told. */
export const hideCoveredScreens = () => enableScreens();
