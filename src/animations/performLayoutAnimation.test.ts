import type * as Animation from './performLayoutAnimation';

jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), DEV: false }));

/** Android at the start of the app; the shopper passes onboarding after so many milliseconds. */
function start({ onboardingPassedAfter }: { onboardingPassedAfter: number }) {
  jest.resetModules();
  const { LayoutAnimation } = require('react-native');
  const configureNext = jest.spyOn(LayoutAnimation, 'configureNext').mockImplementation();
  const { holdLayoutAnimationsUntil, performLayoutAnimation } =
    require('./performLayoutAnimation') as typeof Animation;
  const start = Date.now();
  holdLayoutAnimationsUntil(() => Date.now() - start >= onboardingPassedAfter);
  return (options?: Animation.LayoutAnimationOptions) => {
    configureNext.mockClear();
    performLayoutAnimation(options);
    return configureNext.mock.calls.length > 0;
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  { onboardingPassedAfter: 0, heldFor: 7500 },
  { onboardingPassedAfter: 6000, heldFor: 12500 },
])('with onboarding passed after $onboardingPassedAfter ms nothing moves for $heldFor ms', given => {
  const animates = start(given);
  jest.advanceTimersByTime(given.heldFor - 1000);
  expect(animates({ force: true })).toBe(false);
  jest.advanceTimersByTime(1000);
  expect(animates({ force: true })).toBe(true);
  jest.advanceTimersByTime(1000);
  expect(animates()).toBe(false);
});

test('of requests that follow closely only the first animates', () => {
  const animates = start({ onboardingPassedAfter: 0 });
  jest.advanceTimersByTime(8000);
  const results = [0, 100, 100, 400].map(wait => {
    jest.advanceTimersByTime(wait);
    return animates({ force: true });
  });
  expect(results).toEqual([true, false, false, true]);
});
