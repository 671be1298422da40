import { waitFor } from '@testing-library/react-native';

import type * as WebBackButton from './index.web';

const browser = new (require('jsdom').JSDOM)('', { url: 'https://shop.example/?a=1' }).window;
const { document, history, location, KeyboardEvent } = browser;
const addEventListener = browser.addEventListener.bind(browser);
const userActivation = { hasBeenActive: true };
Object.defineProperty(globalThis, 'navigator', { value: { userActivation } });
Object.assign(window, { document, history, location, KeyboardEvent, addEventListener });

const { backButton } = jest.requireActual<typeof WebBackButton>('./index.web');

/** An app that is a stack of pages. */
let pages = ['home'];
const update = backButton.follow({
  countSteps: () => pages.length - 1,
  goBack: () => void (pages.length > 1 && pages.pop()),
});

/** The browser moves through its history a little later, and may then be put right. */
const settle = () =>
  waitFor(() => expect(history.state).toEqual({ position: pages.length }), { timeout: 3000 });

async function show(...shown: string[]) {
  pages = shown;
  update();
  await settle();
}

async function press(button: 'back' | 'forward') {
  const hasMoved = new Promise(resolve => addEventListener('popstate', resolve, { once: true }));
  history[button]();
  await hasMoved;
  await settle();
}

beforeEach(() => show('home'));

test('a press goes back in the app, and only there', async () => {
  const address = location.href;
  await show('home', 'listing');
  await show('home', 'listing', 'product');
  await press('back');
  expect(pages).toEqual(['home', 'listing']);
  await press('back');
  expect(pages).toEqual(['home']);
  await press('back');
  expect(pages).toEqual(['home']);
  expect(location.href).toBe(address);
  // Still within the shop: the next page can be gone back from.
  await show('home', 'bag');
  await press('back');
  expect(pages).toEqual(['home']);
});

test('the first click adds the entries, since browsers skip earlier ones', async () => {
  userActivation.hasBeenActive = false;
  pages = ['home', 'listing'];
  update();
  expect(history.state).toEqual({ position: 1 });
  userActivation.hasBeenActive = true;
  browser.dispatchEvent(new browser.Event('click'));
  await settle();
});

test('the steps follow when the app goes back by itself', async () => {
  await show('home', 'bag', 'checkout', 'confirmation');
  await show('home', 'orders');
  await settle();
  await press('forward');
  expect(pages).toEqual(['home', 'orders']);
  await press('back');
  expect(pages).toEqual(['home']);
});

test('a screen can keep the press to itself', async () => {
  await show('home', 'confirmation');
  const unlock = backButton.addHandler(() => true);
  await press('back');
  await press('back');
  expect(pages).toEqual(['home', 'confirmation']);
  unlock();
  await press('back');
  expect(pages).toEqual(['home']);
});

test('one of two moves soon after each other is late, and is no press', async () => {
  await show('home', 'listing', 'product', 'bag');
  await show('home', 'listing', 'product');
  await new Promise(resolve => setTimeout(resolve, 800));
  const go = history.go.bind(history);
  const slowly = jest.spyOn(history, 'go').mockImplementation(steps => void setTimeout(go, 400, steps));
  await show('home', 'listing');
  await new Promise(resolve => setTimeout(resolve, 400));
  slowly.mockRestore();
  expect(pages).toEqual(['home', 'listing']);
});

test('a page in a frame may have removed the entries of closed screens', async () => {
  await show('home', 'bag', 'checkout');
  await show('home');
  // What a frame adds has the state of the entry below it.
  history.pushState(history.state, '');
  await show('home', 'listing');
  await press('back');
  expect(pages).toEqual(['home']);
});

test('an open window closes before the screen beneath it', async () => {
  await show('home', 'account');
  document.body.innerHTML = '<div role="dialog" aria-modal="true"></div>';
  const close = () => (document.body.innerHTML = '');
  document.addEventListener('keyup', ({ key }: KeyboardEvent) => key === 'Escape' && close());
  await press('back');
  expect(document.body.innerHTML).toBe('');
  expect(pages).toEqual(['home', 'account']);
  await press('back');
  expect(pages).toEqual(['home']);
});
