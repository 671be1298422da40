import { StyleSheet } from 'react-native';

/** The small spinner above an icon whose number is being fetched. */
export const SPINNER = { width: 10, height: 10 } as const;

export const headerStyles = StyleSheet.create({
  spinner: { alignSelf: 'center', position: 'absolute', top: -15 },
});
