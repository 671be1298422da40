/*
 * Renders the loyalty landing screen on fake server answers, acts on it as a shopper would, and
 * checks the texts, requests and analytics that result. The object `answers` maps a request to its
 * response or to a function that makes one. Tests swap its entries while the page is open, so that
 * the next call fails, waits or spends points. A redemption costs 100 of the member's 300 points
 * and adds an entry to `getBoughtCodes`, which shows whether something was paid for twice.
 * Refetches depend on timers, so `letTimePass` has to run before a test may conclude that nothing
 * more happens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { permissionFacility } from '@/platform/permissions/facility';
import { settings } from '@/platform/settings';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import { doEnterBackground, doEnterForeground } from '@/store/appState';
import { getStore } from '@/store/getStore';
import { page } from '@/storefront/testing/content';
import { loggedCalls } from '@/testing/platform/analytics';
import { GUEST, MEMBER } from '@/testing/openApp';
import { press, renderScreens } from '@/testing/renderScreens';

import { ACTIONS, BIRTHDAY, CONTENT, openLoyalty, REDEEM, section, USER } from '../testing/openLoyalty';
import { LoyaltyLandingScreen } from './LoyaltyLandingScreen';

// Jest hoists this above the imports, so the screen gets the empty component as soon as it is
// loaded.
jest.mock('@/platform/webView', () => ({ WebView: () => null }));

/**
 * The key of the sign-up request, both in `answers` and for `getRequests`. It holds a full
 * address, as the newsletter has a server of its own.
 */
const NEWSLETTER = `POST ${settings.BLUECORE_URL}/api/track/mobile/v1`;

/**
 * The answers are set before rendering, because the page starts to load as soon as it is mounted.
 */
async function open(options?: Parameters<typeof openLoyalty>[0]) {
  const app = openLoyalty(options);
  await renderScreens({
    LoyaltyLandingScreen,
    // Empty screens give navigation a target, such as the ShopScreen that a purchase campaign
    // leads to, without loading the real ones.
    LoyaltyRewardHistoryScreen: () => null,
    ShopScreen: () => null,
  });
  return app;
}

/** By default until the page has refetched what was earned. */
const letTimePass = (duration = 1100) => act(() => jest.advanceTimersByTimeAsync(duration));

/**
 * Anchored at both ends, so that a sentence which merely contains "Rewards" or "Join" isn't taken
 * for a header. Matches come in the order of the page, which is what the tests compare.
 */
const HEADERS = /^(Vantrel|Rewards|Earn|Tiers|Questions|Join|Better)$/;
const readSections = () => screen.getAllByText(HEADERS).map(text => text.props.children);

test('a guest joins on the page, which then is the member’s', async () => {
  await open({ isMember: false });
  await screen.findByText('JOIN');
  expect(readSections()).toEqual(['Vantrel', 'Earn', 'Tiers', 'Rewards', 'Questions', 'Join']);
  expect(screen.queryByText(/CLAIM POINTS|REDEEM NOW/)).toBeNull();
  await press('CREATE ACCOUNT');
  await screen.findByText('RETURNING CUSTOMERS');

  // The login is dispatched directly, as if the form had succeeded. The page must then move the
  // rewards to the top and replace the invitation to join.
  await act(() => getStore().dispatch(doLoginSuccess(MEMBER)));
  await screen.findByText('Gold Member | 300 Points');
  expect(readSections()).toEqual(['Vantrel', 'Rewards', 'Earn', 'Tiers', 'Questions', 'Better']);
  // The modal may close later than the page changes, so its absence is waited for.
  await waitFor(() => expect(screen.queryByText('RETURNING CUSTOMERS')).toBeNull());
});

// Renders by itself instead of calling `open`, since both answers have to be broken before the
// first request.
test('a first load that fails can be repeated, with all that is missing', async () => {
  const answers = { [CONTENT]: { status: 404 }, [USER]: { status: 404 } };
  const app = openLoyalty();
  // A shallow copy is enough, because entries are replaced as a whole and not changed inside.
  const healthy = { ...app.answers };
  Object.assign(app.answers, answers);
  await renderScreens({ LoyaltyLandingScreen });
  await screen.findByText('Refresh');
  // Changed in place, as the fake server has to see the new entries in the same object.
  Object.assign(app.answers, healthy);
  await press('Refresh');
  await screen.findByText('Gold Member | 300 Points');
});

test('editors may leave out what they like', async () => {
  // The header comes without its fields and the other sections not at all. The points must still
  // appear, and no header may stand above a section that is empty.
  await open({ answers: { [CONTENT]: { body: page(section('loyalty-header-content', {})) } } });
  await screen.findByText('Gold Member | 300 Points');
  expect(screen.queryByText(HEADERS)).toBeNull();
});

describe('a reward', () => {
  // Ends with the confirmation modal open and nothing bought yet.
  const openReward = async (options?: Parameters<typeof openLoyalty>[0]) => {
    const app = await open(options);
    await press('REDEEM NOW');
    await screen.findByText(/Redeem 100 Vantrel Points for \$10 Off Online/);
    return app;
  };

  const button = () => screen.getByTestId('Redeem Now');
  // Timers left from opening the modal or from a former attempt run out before the press. The
  // button is found by its test ID, so this also works when its label has become "TRY AGAIN".
  const pressRedeem = async () => {
    await letTimePass();
    await fireEvent.press(button());
  };

  test('shows its code, also when the page can’t be refreshed afterwards', async () => {
    const { answers, getBoughtCodes } = await openReward();
    const redeem = answers[REDEEM] as () => object;
    // The member's details start to fail only at the moment of purchase, since the page and the
    // modal need them before. The refetch after the purchase then fails, and the code must stay on
    // show regardless.
    answers[REDEEM] = () => {
      answers[USER] = { status: 500 };
      return redeem();
    };
    await pressRedeem();
    await screen.findByText(/You have redeemed 100 Vantrel Points/);
    await letTimePass();
    expect(screen.getByText(new RegExp(`^${getBoughtCodes()[0]} Copy`))).toBeTruthy();
    await press('RETURN TO VANTREL');
    // Closing the modal must not send the redemption again.
    expect(getBoughtCodes()).toHaveLength(1);
  });

  test('is seen in the reports as a screen of its own, and closes when its member leaves', async () => {
    await openReward();
    // Keeps the names of the screens reported so far, in their order, and drops other events.
    const screens = loggedCalls.logEvent.mock.calls.flatMap(([name, params]) =>
      name === 'screen_view' ? [(params as Record<string, string>).screen_name] : [],
    );
    expect(screens.at(-1)).toBe('LoyaltyRewardConfirmationModal');

    await act(() => getStore().dispatch(doPostGuestUserSuccess({ res: GUEST })));
    // Another id makes this a different member, although the fake server shows the same points. A
    // modal left open would let that member confirm what the former one had chosen.
    await act(() => getStore().dispatch(doLoginSuccess({ ...MEMBER, id: 2 })));
    await screen.findByText('Gold Member | 300 Points');
    expect(screen.queryByText(/^Please confirm/)).toBeNull();
  });

  test('that is refused costs nothing and can be asked for again', async () => {
    const { answers, getBoughtCodes } = await openReward();
    const redeem = answers[REDEEM]!;
    // The refusal comes under a success status, so the body has to be checked too. The original
    // function isn't called here, hence no points are spent and the single code at the end comes
    // from the second attempt.
    answers[REDEEM] = { status: 200, body: { status: 'Error', reward_text: 'X' } };
    await pressRedeem();
    await screen.findByText('Error redeeming reward');
    answers[REDEEM] = redeem;
    expect(screen.getByText('TRY AGAIN')).toBeTruthy();
    await pressRedeem();
    await screen.findByText(/^Success!/);
    expect(getBoughtCodes()).toHaveLength(1);
  });

  test('whose points were spent on another device tells why, and shows those that are left', async () => {
    const { answers } = await openReward();
    const redeem = answers[REDEEM] as () => object;
    // Calling `redeem` books a purchase on the account, as another device would, before this one
    // is refused. The balance drops from 300 to 200, and the page shows that only if it refetches
    // after a failure too.
    answers[REDEEM] = () => {
      redeem();
      return { status: 400, body: { errors: [{ code: 10010, message: 'You do not have enough points.' }] } };
    };
    await pressRedeem();
    await screen.findByText('You do not have enough points.');
    await screen.findByText('Gold Member | 200 Points');
  });

  describe('that is bought while its modal is dismissed', () => {
    // Leaves a redemption under way with its modal closed. The returned `answer` lets the server
    // complete it.
    const dismissWhileSending = async () => {
      const app = await openReward();
      const redeem = app.answers[REDEEM] as () => object;
      let answer = () => {};
      app.answers[REDEEM] = async () => {
        // Restored at once, so that only the first redemption is held back and a later one is
        // answered normally.
        app.answers[REDEEM] = redeem;
        await new Promise<void>(resolve => (answer = resolve));
        // The points are spent when the answer is released, not when the request arrives.
        return redeem();
      };
      await pressRedeem();
      await letTimePass();
      await fireEvent.press(screen.getByLabelText('close'));
      await letTimePass();
      // Runs inside `act`, so that the updates caused by the answer are applied before the test
      // goes on.
      return { ...app, answer: () => act(async () => answer()) };
    };

    test('shows its code to who comes back to it, and isn’t bought again meanwhile', async () => {
      const { answer, getBoughtCodes } = await dismissWhileSending();
      await press('REDEEM NOW');
      // The reopened modal has to know of the request that is still running, or a second press
      // would pay again.
      expect(button()).toBeDisabled();
      await answer();
      await screen.findByText(/^Success!/);
      expect(getBoughtCodes()).toHaveLength(1);
    });

    test('is off the points, and can be bought again', async () => {
      const { answer, getBoughtCodes } = await dismissWhileSending();
      await answer();
      await screen.findByText('Gold Member | 200 Points');
      // The first purchase ended unseen, so this is a new one: the modal offers the reward again
      // instead of the earlier result, and two codes are bought.
      await press('REDEEM NOW');
      await pressRedeem();
      await screen.findByText(/^Success!/);
      expect(getBoughtCodes()).toHaveLength(2);
    });
  });
});

describe('a birthday', () => {
  const openBirthday = async () => {
    const app = await open();
    await press('Birthday');
    // Several elements can carry this label, and the first one opens the picker. "Done" then takes
    // the date on which the wheels stand.
    await fireEvent.press((await screen.findAllByLabelText('MM/DD/YYYY'))[0]!);
    await press('Done');
    return app;
  };

  test('dismisses its modal when it is saved, and earns no second gift', async () => {
    await openBirthday();
    await press('SAVE BIRTHDAY');
    // This text is built from the birth day and month in the refetched details. A card that shows
    // it is no invitation any more, so the gift can't be claimed again.
    await screen.findByText('NEXT BENEFIT REWARDED MAR 5');
    expect(screen.queryByText('SAVE BIRTHDAY')).toBeNull();
  });

  test('that is refused stays in its modal', async () => {
    const { answers } = await openBirthday();
    answers[BIRTHDAY] = { status: 200, body: { status: 'Error' } };
    await press('SAVE BIRTHDAY');
    await screen.findByText(/Oops/);
    expect(screen.getByText('SAVE BIRTHDAY')).toBeTruthy();
  });

  test('that is saved after its modal was dismissed opens none', async () => {
    const { answers } = await openBirthday();
    const save = answers[BIRTHDAY] as () => object;
    let answer = () => {};
    // Holds the answer back until `answer` is called, which leaves time to close the modal first.
    answers[BIRTHDAY] = async () => {
      await new Promise<void>(resolve => (answer = resolve));
      return save();
    };
    await press('SAVE BIRTHDAY');
    await fireEvent.press(screen.getByLabelText('close'));
    await act(async () => answer());
    await screen.findByText('NEXT BENEFIT REWARDED MAR 5');
    // The late success closes a modal that is already gone, and must neither bring it back nor
    // open another.
    expect(screen.queryByText('SAVE BIRTHDAY')).toBeNull();
  });
});

// Each row has the answer of the newsletter's server and the number of actions to be recorded for
// points. The last row has no error status, so only its body shows that nobody was signed up.
test.each([
  ['earns points when it is taken', {}, 1],
  ['earns none when it is refused', { status: 400 }, 0],
  ['earns none when a network answers with its login page', { body: '<html>' }, 0],
])('the newsletter %s', async (_, answer, actions) => {
  const { getRequests } = await open({ answers: { [NEWSLETTER]: answer } });
  await press('Newsletter');
  const field = await screen.findByTestId('newsletterSignup_mkInput');
  await fireEvent.changeText(field, 'robin');
  await press('SIGN UP');
  await fireEvent(field, 'blur');
  await screen.findByText('Please enter a valid email address');
  // The trailing space must not make the address invalid, as keyboards often add one after a
  // suggestion.
  await fireEvent.changeText(field, 'robin@shop.example ');
  await press('SIGN UP');
  await letTimePass();
  // One request for two presses: the first, with "robin", was stopped before sending.
  expect(getRequests(NEWSLETTER)).toHaveLength(1);
  expect(getRequests(ACTIONS)).toHaveLength(actions);
  // An error is shown exactly when no action was recorded: 1 - 1 = 0 messages after a success, 1 -
  // 0 = 1 after a failure.
  expect(screen.queryAllByText(/Oops/)).toHaveLength(1 - actions);
});

describe('what is done outside the app', () => {
  // Both steps are needed, because the action is recorded on the change back to the foreground.
  // The time afterwards is for the refetch.
  const leaveAndReturn = async () => {
    await act(() => getStore().dispatch(doEnterBackground()));
    await act(() => getStore().dispatch(doEnterForeground()));
    await letTimePass();
  };

  test.each([
    ['counts when the shopper comes back, once', () => Promise.resolve(), 1],
    ['counts for nothing where the page didn’t open', () => Promise.reject(new Error()), 0],
  ])('%s', async (_, openURL, count) => {
    jest.spyOn(Linking, 'openURL').mockImplementation(openURL);
    const { getRequests } = await open();
    await press('Follow us');
    await leaveAndReturn();
    // The second return finds no remembered action, so the count stays at 1.
    await leaveAndReturn();
    expect(getRequests(ACTIONS)).toHaveLength(count);
    if (count) await screen.findByText('Gold Member | 350 Points');
  });

  test('messages count once they are allowed', async () => {
    const check = jest.spyOn(permissionFacility, 'checkNotifications').mockResolvedValue('blocked');
    const openSettings = jest.spyOn(permissionFacility, 'openSettings').mockResolvedValue();
    const { getRequests } = await open();
    await press('Messages');
    await leaveAndReturn();
    // On this return messages are still blocked. Nothing is recorded, and the settings aren't
    // opened a second time without a press.
    expect([openSettings.mock.calls.length, getRequests(ACTIONS).length]).toEqual([1, 0]);

    await press('Messages');
    // Granted only after the press. Had it been granted before, the action would have been
    // recorded at once, without a visit to the settings.
    check.mockResolvedValue('granted');
    await leaveAndReturn();
    await screen.findByText('Gold Member | 350 Points');
    expect([openSettings.mock.calls.length, getRequests(ACTIONS).length]).toEqual([2, 1]);
  });
});

test('each depth of the page is told once, the deepest first', async () => {
  await open();
  const list = await screen.findByTestId('loyaltyLandingFlatList');
  const scrollTo = (y: number) =>
    fireEvent.scroll(list, {
      nativeEvent: {
        contentOffset: { y },
        contentSize: { height: 1000 },
        layoutMeasurement: { height: 200 },
      },
    });
  // At 600 the bottom edge is at 800 of 1000, or 80 percent, so three events tell 75, 50 and 25
  // and the fourth tells nothing. At 0 only 20 percent is reached. At 799.6 the sum of 999.6 is
  // rounded up to 1000, which gives 100.
  for (const y of [600, 600, 600, 600, 0, 799.6]) await scrollTo(y);
  await letTimePass();
  const depths = loggedCalls.logEvent.mock.calls.flatMap(([name, params]) =>
    name === 'Loyalty_Scroll_Engagement' ? [(params as Record<string, string>).scroll_reach] : [],
  );
  expect(depths).toEqual(['75', '50', '25', '100']);
});
