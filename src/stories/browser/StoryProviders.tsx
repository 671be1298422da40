import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { MKQueryClientProvider } from '@/providers/MKQueryClientProvider';
import { connectServices } from '@/providers/connectServices';
import { useInitializeAppData } from '@/providers/startGate/useInitializeAppData';
import { persistor, store } from '@/providers/store';
import { PersistGate } from '@/store/persistence/PersistGate';
import { ThemeProvider } from '@/styleguide/ThemeProvider';

connectServices();

/** Loads the shopper, bag and categories, which screens need. */
function AppData() {
  useInitializeAppData();
  return null;
}

/** Wraps every story in the app's own store, theme and query cache. */
export const StoryProviders = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider>
    <Provider store={store}>
      <ThemeProvider>
        <PersistGate persistor={persistor}>
          <MKQueryClientProvider>
            <AppData />
            {children}
          </MKQueryClientProvider>
        </PersistGate>
      </ThemeProvider>
    </Provider>
  </SafeAreaProvider>
);
