import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { hideAlert, setAlertProps } from '@/components/organisms/alert/slice';
import { AppProviders, openApp } from '@/testing/openApp';

import { AnimatedBottomSheetModal } from './AnimatedBottomSheetModal';
import { FlashBanner } from './FlashBanner';
import { Coverable } from './layers';
import { MKDialog } from './MKDialog';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const user = () => userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

describe('the flash banner', () => {
  const hideBanner = jest.fn();
  let store: ReturnType<typeof openApp>['store'];
  beforeEach(() => {
    hideBanner.mockClear();
    ({ store } = openApp());
  });
  const show = (element: ReactElement) => render(element, { wrapper: AppProviders });
  const banner = (visible: boolean, text: string) => (
    <FlashBanner hideBanner={hideBanner} text={text} timeout={1000} visible={visible} />
  );

  test('stays for its whole time after each new text', async () => {
    await show(banner(false, ''));
    await screen.rerender(banner(true, 'Saved'));
    await pass(900);
    await screen.rerender(banner(true, 'Saved again'));
    await pass(900);
    expect(hideBanner).not.toHaveBeenCalled();
    await pass(100);
    expect(hideBanner).toHaveBeenCalledTimes(1);
  });

  test('stays for its whole time after the alert that covers it', async () => {
    store.dispatch(setAlertProps({ title: 'Your Shopping Cart Has Changed' }));
    await show(banner(false, ''));
    await screen.rerender(banner(true, 'The code has expired.'));
    await pass(5000);
    expect(hideBanner).not.toHaveBeenCalled();
    await act(async () => store.dispatch(hideAlert()));
    await pass(900);
    expect(hideBanner).not.toHaveBeenCalled();
    await pass(100);
    expect(hideBanner).toHaveBeenCalledTimes(1);
  });

  test('never asks to be hidden when that has happened, or when it was there from the start', async () => {
    await show(banner(true, 'Offline'));
    await pass(5000);
    await screen.rerender(banner(false, 'Offline'));
    await screen.rerender(banner(true, 'Offline'));
    await screen.rerender(banner(false, 'Offline'));
    await pass(5000);
    expect(hideBanner).not.toHaveBeenCalled();
  });
});

test('screen readers skip what lies under an open sheet, not what stands beside it', async () => {
  const page = (isVisible: boolean) => (
    <Coverable
      above={
        <>
          <AnimatedBottomSheetModal isVisible={isVisible} onClose={jest.fn()}>
            <MKText text="Sizes" />
          </AnimatedBottomSheetModal>
          <MKText text="Add to cart" />
        </>
      }>
      <MKText text="Details" />
    </Coverable>
  );
  const read = () => screen.queryAllByText(/./).map(({ children }) => children[0]);
  await render(page(false));
  expect(read()).toEqual(['Details', 'Add to cart']);
  await screen.rerender(page(true));
  expect(read()).toEqual(['Sizes', 'Add to cart']);
  await screen.rerender(page(false));
  expect(read()).toEqual(['Details', 'Add to cart']);
});

/** Whatever happened before: only what is visible now takes touches, and at once. */
describe.each([
  [
    'a dialog',
    (isVisible: boolean, close: () => void) => (
      <MKDialog isVisible={isVisible} onRequestClose={close}>
        <MKText text="Content" />
      </MKDialog>
    ),
  ],
  [
    'a sheet',
    (isVisible: boolean, close: () => void) => (
      <AnimatedBottomSheetModal isVisible={isVisible} onClose={close}>
        <MKButton onPress={close} text="Content" />
      </AnimatedBottomSheetModal>
    ),
  ],
])('%s', (_, draw) => {
  test.each([
    ['shown and hidden at once', [true, false], 0],
    ['hidden and shown at once', [true, false, true], 1],
  ])('%s', async (__, changes, presses) => {
    const close = jest.fn();
    await render(draw(false, close));
    for (const isVisible of changes) {
      await screen.rerender(draw(isVisible, close));
      await pass(50);
    }
    await pass(1000);
    const content = screen.getByText('Content', { includeHiddenElements: true });
    await user().press(content);
    expect(close).toHaveBeenCalledTimes(presses);
  });
});
