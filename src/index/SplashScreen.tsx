import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { IOS } from '@/platform/device';
import { ModalWindow } from '@/platform/modalWindow';
import { useStoreSelector } from '@/store/hooks';

/** Screens without personal data, which may be visible in the app switcher. */
const UNCOVERED_ROUTES = new Set([
  'AuthLandingScreen',
  'AuthAccountOptionsScreen',
  'AuthLocationScreen',
  'AuthPushNotifScreen',
  'AuthTrackingScreen',
  'HomeScreen',
  'ShopScreen',
  'FeaturedCategoriesScreen',
  'ShopByCategoriesScreen',
  'ShopTabSubcategoryScreen',
  'FavoritesScreen',
  'ProductDetailsScreen',
  'ProductListingsScreen',
  'ProductSetListingsScreen',
  'CartScreen',
  'ShippingOptionsScreen',
  'ReviewOrderScreen',
]);

const LOGO = { width: 238, height: 42 };

function mayBeSeen(): boolean {
  try {
    return UNCOVERED_ROUTES.has(getCurrentRouteName());
  } catch {
    return false;
  }
}

/** The privacy cover: hides personal screens from the app switcher of iOS. */
export function SplashScreen() {
  const isFocused = useStoreSelector(state => state.appState === 'foreground');
  // The route can't change while the app is out of focus.
  const visible = IOS && !isFocused && !mayBeSeen();

  return (
    <ModalWindow animationType="none" isAboveAll visible={visible}>
      <MKContainer alignItems="center" justifyContent="center">
        <MKImage image="bootsplashLogo" dimensions={LOGO} />
      </MKContainer>
    </ModalWindow>
  );
}
