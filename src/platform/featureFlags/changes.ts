import { AppState } from 'react-native';

/** On phones flags are fetched again whenever the app comes to the foreground. */
export const watchForChanges = (onChange: () => void): void =>
  void AppState.addEventListener('change', state => {
    if (state === 'active') onChange();
  });
