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

/** Screens want a shopper and the shop's categories, also where the app itself has never run. */
function AppData() {
  useInitializeAppData();
  return null;
}

/** What every story stands in: the app's own store, theme and query cache. */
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
