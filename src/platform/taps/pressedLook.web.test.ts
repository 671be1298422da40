import type * as WebPressedLook from './pressedLook.web';

const page = new EventTarget();
let pictures: (() => void)[] = [];
const done: string[] = [];

/** In a browser of this maker. */
function press(vendor: string, ...names: string[]) {
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { vendor } });
  jest.isolateModules(() => {
    const { afterPressedLook } = jest.requireActual<typeof WebPressedLook>('./pressedLook.web');
    for (const name of names) afterPressedLook(() => done.push(name));
  });
}

function draw() {
  for (const picture of pictures.splice(0)) picture();
  jest.advanceTimersByTime(1);
}

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, {
    addEventListener: page.addEventListener.bind(page),
    requestAnimationFrame: (picture: () => void) => pictures.push(picture),
  });
  pictures = [];
  done.length = 0;
});
afterEach(() => jest.useRealTimers());

test('what a press leads to follows the next picture, once', () => {
  press('Google Inc.', 'open');
  expect(done).toEqual([]);
  draw();
  expect(done).toEqual(['open']);
  jest.runAllTimers();
  expect(done).toEqual(['open']);
});

test('a further press meets the page as the ones before have left it', () => {
  press('Google Inc.', 'open', 'choose');
  page.dispatchEvent(new Event('pointerdown'));
  expect(done).toEqual(['open', 'choose']);
  draw();
  expect(done).toEqual(['open', 'choose']);
});

test('a press isn’t lost when the page is hidden, where no picture is drawn', () => {
  press('Google Inc.', 'pay');
  jest.advanceTimersByTime(1000);
  expect(done).toEqual(['pay']);
});

test('browsers that want it get it within the tap', () => {
  press('Apple Computer, Inc.', 'copy');
  expect(done).toEqual(['copy']);
});
