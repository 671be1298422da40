import { LoginExpiredModal } from '@/account/loginExpired/LoginExpiredModal';
import { lateComponent } from '@/components/atoms/lateComponent';
import { MKNavContainer } from '@/navigation/tree/MKNavContainer';
import { MainNavigator } from '@/navigation/tree/MainNavigator';
import { ForceUpdateChecker } from '@/providers/updates/ForceUpdateChecker';
import { whenIdle } from '@/utils/whenIdle';

/** The app-wide routines start when the first screen has been rendered. */
const AppLoader = lateComponent(async () => {
  await whenIdle();
  return (await import('@/navigation/appLoader/AppLoader')).AppLoader;
});

/** All that lies behind the start gate. */
export const OpenShop = () => (
  <ForceUpdateChecker>
    <MKNavContainer>
      <AppLoader />
      <LoginExpiredModal />
      <MainNavigator />
    </MKNavContainer>
  </ForceUpdateChecker>
);
