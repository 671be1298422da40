import { SAMPLE_MEMBER } from '../../sandbox/control/sampleData.ts';
import { onBothPhones, passSlides, startAsMember, startWithShoe } from './phone.ts';

onBothPhones('a new shopper fills the bag, and finds it so at the next start', async phone => {
  await startWithShoe(phone);
  await phone.tap('ADD TO CART');
  await phone.tap('VIEW CART (1)');
  await phone.see('Shopping Cart (1)');

  await phone.start();
  await phone.tap('bag');
  await phone.see('Shopping Cart (1)');
});

/** What the first version of the app has left in the phone's keychain, in the parts that count. */
function recordOfFirstVersion(profile: object) {
  const passed = { hasPromptedLanding: true, hasPromptedPNs: true, hasPromptedLocation: true };
  const slices = {
    auth: SAMPLE_MEMBER,
    user: {
      ovcProfile: { registered: profile },
      flags: { ...passed, hasPromptedTracking: true, hasPromptedCreateAccount: true },
    },
    products: { byId: {}, meta: {} },
    bag: { data: null, loadingById: {} },
    _persist: { version: 1, rehydrated: true },
  };
  return JSON.stringify(
    Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, JSON.stringify(slice)])),
  );
}

onBothPhones('an update keeps the login, the bag and the passed slides', async (phone, shop) => {
  await shop.call('POST /sandbox/reset', { scenario: 'filled-bag' });
  const { profile } = await shop.member();
  await phone.start({
    plain: { hasOpenedOVCApp: 'true' },
    keychain: { 'persist:OVC-2': recordOfFirstVersion(profile) },
  });
  await phone.tap('Start Shopping');
  await phone.tap('Account');
  await phone.see(SAMPLE_MEMBER.email);
  await phone.tap('bag');
  await phone.see('Shopping Cart (3)');
});

onBothPhones('a member logs in', async phone => {
  await startAsMember(phone);
  await phone.tap('Account');
  await phone.see(SAMPLE_MEMBER.email);
});

onBothPhones('what has opened the app opens no second time when the app restarts itself', async phone => {
  const changeRegion = async (region: string) => {
    await phone.tap('REGION / CURRENCY');
    await phone.tap(region);
    await phone.tap('SAVE');
    await phone.tap('Confirm');
    await phone.see('New Arrivals');
    await phone.tap('Shop');
  };
  await phone.start({}, { link: { navigation_path: 'LocaleSelectionScreen' } });
  await passSlides(phone, 'SKIP');
  await changeRegion('Canada - CAD$');

  await phone.start(undefined, { quickAction: 'Account' });
  await phone.tap('REGION');
  await changeRegion('United States - USD$');
});
