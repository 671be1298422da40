import { BackHandler } from 'react-native';

import type { BackButton } from './types';

const addHandler: BackButton['addHandler'] = handler => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

export const backButton: BackButton = {
  addHandler,
  leaveToArrow: () => addHandler(() => true),
  follow: () => () => undefined,
};
