import { PureComponent } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { LoginExpiredModal } from '@/account/loginExpired/LoginExpiredModal';
import { watchLoginExpiry } from '@/account/loginExpired/loginExpiry';
import { Welcome } from '@/account/onboarding/Welcome';
import { BugsnagErrorBoundary } from '@/analytics/crashReports/Bugsnag';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { lateComponent } from '@/components/atoms/lateComponent';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { initRollout } from '@/featureFlags/initRollout';
import { MKNavContainer } from '@/navigation/tree/MKNavContainer';
import { MainNavigator } from '@/navigation/tree/MainNavigator';
import { MKQueryClientProvider } from '@/providers/MKQueryClientProvider';
import { connectServices } from '@/providers/connectServices';
import { AppWithOVC } from '@/providers/startGate/AppWithOVC';
import { prepareFirstScreen } from '@/providers/startGate/firstScreen';
import { persistor, store } from '@/providers/store';
import { CodePushListener } from '@/providers/updates/CodePushListener';
import { ForceUpdateChecker } from '@/providers/updates/ForceUpdateChecker';
import { getRegisteredProfile } from '@/session/slices/profile';
import { PersistGate } from '@/store/persistence/PersistGate';
import { ThemeProvider } from '@/styleguide/ThemeProvider';
import { whenIdle } from '@/utils/whenIdle';

import { CrashPage } from './CrashPage';
import { MKStatusBar } from './MKStatusBar';
import { SplashScreen } from './SplashScreen';

connectServices();
watchLoginExpiry(store);

/** The app-wide routines start when the first screen has been rendered. */
const AppLoader = lateComponent(async () => {
  await whenIdle();
  return (await import('@/navigation/appLoader/AppLoader')).AppLoader;
});

const HALF_AN_HOUR = 1800000;

/** After so long without the shopper a new session begins. */
const logFirebaseSessionDurations = () =>
  void safelyLogFirebase(
    () => firebaseAnalytics.setSessionTimeoutDuration(HALF_AN_HOUR),
    'setSessionTimeoutDuration',
  );

type State = { isRolloutLoaded: boolean };

/** The tree that every screen lives in. */
export class Root extends PureComponent<object, State> {
  state: State = { isRolloutLoaded: false };

  /** The persistence gate awaits this. Whatever the flags do, the app opens. */
  initializeRollout = async () => {
    prepareFirstScreen();
    try {
      await initRollout(getRegisteredProfile(store.getState().user)?.email ?? '');
    } finally {
      this.setState({ isRolloutLoaded: true });
    }
  };

  componentDidMount() {
    logFirebaseSessionDurations();
  }

  renderApp() {
    return (
      <MKQueryClientProvider>
        <AppWithOVC areAllServicesLoaded={this.state.isRolloutLoaded}>
          <ForceUpdateChecker>
            <MKNavContainer>
              <AppLoader />
              <LoginExpiredModal />
              <MainNavigator />
            </MKNavContainer>
          </ForceUpdateChecker>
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
