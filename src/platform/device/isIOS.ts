import { Platform } from 'react-native';

/** The app runs on iOS. A browser takes the Android side of every choice. */
export const IOS = Platform.OS === 'ios';
