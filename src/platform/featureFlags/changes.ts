import { AppState } from 'react-native';

/** A phone asks again whenever the shopper comes back to the app. */
export const watchForChanges = (onChange: () => void): void =>
  void AppState.addEventListener('change', state => {
    if (state === 'active') onChange();
  });
