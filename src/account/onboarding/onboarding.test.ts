import { inLocale } from '@/localization/testing/inLocale';
import type { UserOnboardingFlags } from '@/session/slices/flags';

import type * as launch from './findLaunchTarget';
import type * as slideOrder from './slideOrder';

type Phone = { region?: 'US' | 'CN'; language?: 'en' | 'zh'; iOS?: number };

const load = <Module>({ region, language, iOS }: Phone, file: string): Module =>
  inLocale({ region, language }, () => {
    jest.doMock('@/platform/device', () => ({ IOS: !!iOS, isIOS14OrNewer: !!iOS && iOS >= 14 }));
    return require(file);
  });

const ALL: UserOnboardingFlags = {
  hasPromptedPrivacyTOC: true,
  hasPromptedLanding: true,
  hasPromptedPNs: true,
  hasPromptedLocation: true,
  hasPromptedTracking: true,
  hasPromptedCreateAccount: true,
};
const without = (...open: (keyof UserOnboardingFlags)[]) => ({
  ...ALL,
  ...Object.fromEntries(open.map(name => [name, false])),
});

test.each<[string, Phone, string[]]>([
  ['Android', {}, ['PushNotif', 'Location', 'AccountOptions']],
  ['Android in China', { region: 'CN' }, ['Location', 'AccountOptions']],
  ['an old iPhone in China', { region: 'CN', iOS: 13 }, ['Location', 'AccountOptions']],
  ['an iPhone in China', { region: 'CN', iOS: 14 }, ['PushNotif', 'Location', 'Tracking', 'AccountOptions']],
])('%s gets its own slides', (_, phone, slides) => {
  const { getAuthScreenByNumber, getAuthSlideNum, getNumAuthScreens } = load<typeof slideOrder>(
    phone,
    './slideOrder',
  );
  const positions = slides.map((_slide, index) => index + 2);
  expect(positions.map(getAuthScreenByNumber)).toEqual(slides.map(slide => `Auth${slide}Screen`));
  expect(getNumAuthScreens()).toBe(slides.length + 1);
  expect(getAuthScreenByNumber(slides.length + 2)).toBeUndefined();
  expect(getAuthSlideNum('AuthTrackingScreen')).toBe(slides.indexOf('Tracking') < 0 ? 0 : 4);
});

const CHINESE: Phone = { region: 'CN', language: 'zh' };

test.each<[string, Phone, UserOnboardingFlags, string | undefined]>([
  ['at the first start', {}, without('hasPromptedLanding', 'hasPromptedPNs'), undefined],
  ['with the question for notifications open', {}, without('hasPromptedPNs'), undefined],
  ['with the location open', {}, without('hasPromptedLocation'), 'AuthLocationScreen'],
  ['with tracking open', { iOS: 14 }, without('hasPromptedTracking'), 'AuthTrackingScreen'],
  ['with the account open', {}, without('hasPromptedCreateAccount'), 'AuthAccountOptionsScreen'],
  ['with everything answered', {}, ALL, 'HomeTabs'],
  ['in Chinese, before the consent', CHINESE, without('hasPromptedPrivacyTOC'), undefined],
  [
    'in Chinese, after the consent',
    CHINESE,
    without('hasPromptedLocation', 'hasPromptedCreateAccount'),
    'HomeTabs',
  ],
  [
    'in Chinese on iOS, with the location open',
    { language: 'zh', iOS: 13 },
    without('hasPromptedLocation', 'hasPromptedCreateAccount'),
    'AuthAccountOptionsScreen',
  ],
])('a launch %s goes on where it should', (_, phone, flags, target) => {
  const { findLaunchTarget } = load<typeof launch>(phone, './findLaunchTarget');
  expect(findLaunchTarget(flags)).toBe(target);
});
