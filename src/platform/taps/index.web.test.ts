import type { GestureResponderEvent } from 'react-native';

import type * as WebTaps from './index.web';

const page = new EventTarget();
Object.assign(globalThis, {
  addEventListener: page.addEventListener.bind(page),
  navigator: { vendor: 'Another maker' },
});
const { afterPress, isPressMeant } = jest.requireActual<typeof WebTaps>('./index.web');

test('what moves the page waits until the press that took the focus has met its target', async () => {
  const showError = jest.fn();
  const settle = () => new Promise(resolve => setTimeout(resolve));

  page.dispatchEvent(new Event('mousedown'));
  afterPress(showError);
  await settle();
  expect(showError).not.toHaveBeenCalled();
  page.dispatchEvent(new Event('mouseup'));
  await settle();
  expect(showError).toHaveBeenCalledTimes(1);

  // The Tab key takes the focus without a press.
  afterPress(showError);
  expect(showError).toHaveBeenCalledTimes(2);
});

/** Whether a click at the same place counts for another target than the last one. */
function click(pointerType: string, begin: number, end: number, detail = 1) {
  const down = Object.defineProperty(new Event('pointerdown'), 'timeStamp', { value: begin });
  if (detail) page.dispatchEvent(Object.assign(down, { pointerType }));
  const nativeEvent = { timeStamp: end, detail, pageX: 90, pageY: 600 };
  return isPressMeant({ nativeEvent } as unknown as GestureResponderEvent, { wait: 450 });
}

test('the pause between two clicks ends when the finger comes down again', () => {
  expect([click('touch', 1000, 1300), click('touch', 1700, 2000), click('touch', 2500, 2600)]).toEqual([
    true,
    false,
    true,
  ]);
});

test('the browser tells whether a mouse was clicked twice, and a key never was', () => {
  expect([click('mouse', 5000, 5100), click('mouse', 5200, 5300), click('mouse', 5400, 5500, 2)]).toEqual([
    true,
    true,
    false,
  ]);
  expect(click('', 5600, 5600, 0)).toBe(true);
});
