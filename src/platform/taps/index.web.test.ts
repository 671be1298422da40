import type * as WebTaps from './index.web';

test('what moves the page waits until the press that took the focus has met its target', async () => {
  const page = new EventTarget();
  Object.assign(globalThis, {
    addEventListener: page.addEventListener.bind(page),
    navigator: { vendor: 'Another maker' },
  });
  const { afterPress } = jest.requireActual<typeof WebTaps>('./index.web');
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
