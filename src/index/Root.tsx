import { PureComponent } from 'react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { watchLoginExpiry } from '@/account/loginExpired/loginExpiry';
import { Welcome } from '@/account/onboarding/Welcome';
import { BugsnagErrorBoundary } from '@/analytics/crashReports/Bugsnag';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { initRollout } from '@/featureFlags/initRollout';
import { MKQueryClientProvider } from '@/providers/MKQueryClientProvider';
import { connectServices } from '@/providers/connectServices';
import { AppWithOVC } from '@/providers/startGate/AppWithOVC';
import { prepareFirstScreen } from '@/providers/startGate/firstScreen';
import { persistor, store } from '@/providers/store';
import { CodePushListener } from '@/providers/updates/CodePushListener';
import { getRegisteredProfile } from '@/session/slices/profile';
import { PersistGate } from '@/store/persistence/PersistGate';
import { ThemeProvider } from '@/styleguide/ThemeProvider';
import { pause } from '@/utils/pause';

import { CrashPage } from './CrashPage';
import { MKStatusBar } from './MKStatusBar';
import { SplashScreen } from './SplashScreen';

/** Until it is asked for again, in ms. */
const RETRY_DELAY = 3000;

/**
 * Loads the code behind the start gate, in parallel with the first requests. The first onboarding slides don't need it.
 */
async function loadOpenShop(): Promise<ComponentType> {
  try {
    return (await import('./OpenShop')).OpenShop;
  } catch {
    await pause(RETRY_DELAY);
    return loadOpenShop();
  }
}
const openShop = loadOpenShop();

connectServices();
watchLoginExpiry(store);

const HALF_AN_HOUR = 1800000;

/** Tells analytics how long the app can be in the background before a new session begins. */
const logFirebaseSessionDurations = () =>
  void safelyLogFirebase(
    () => firebaseAnalytics.setSessionTimeoutDuration(HALF_AN_HOUR),
    'setSessionTimeoutDuration',
  );

type State = { isRolloutLoaded: boolean; OpenShop?: ComponentType };

/** The tree that every screen lives in. */
export class Root extends PureComponent<object, State> {
  state: State = { isRolloutLoaded: false };

  /** The persistence gate waits for this. The app opens even if the flags can't be fetched. */
  initializeRollout = async () => {
    prepareFirstScreen();
    try {
      await initRollout(getRegisteredProfile(store.getState().user)?.email ?? '');
    } finally {
      this.setState({ isRolloutLoaded: true });
    }
  };

  componentDidMount() {
    void openShop.then(OpenShop => this.setState({ OpenShop }));
    logFirebaseSessionDurations();
  }

  renderApp() {
    const { isRolloutLoaded, OpenShop } = this.state;
    return (
      <MKQueryClientProvider>
        <AppWithOVC areAllServicesLoaded={isRolloutLoaded && !!OpenShop}>
          {OpenShop && <OpenShop />}
        </AppWithOVC>
      </MKQueryClientProvider>
    );
  }

  render() {
    return (
      <SafeAreaProvider>
        <ThemeProvider>
          <BugsnagErrorBoundary FallbackComponent={CrashPage}>
            <Provider store={store}>
              <PersistGate persistor={persistor} onBeforeLift={this.initializeRollout}>
                <MKStatusBar />
                <MKAlertModal />
                <SplashScreen />
                <CodePushListener />
                {this.renderApp()}
              </PersistGate>
              <Welcome />
            </Provider>
          </BugsnagErrorBoundary>
        </ThemeProvider>
      </SafeAreaProvider>
    );
  }
}
