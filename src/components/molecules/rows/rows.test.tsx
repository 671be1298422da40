import { act, render, screen } from '@testing-library/react-native';

import { MKText } from '@/components/atoms/MKText';
import { WIDTH } from '@/styles/dimensions';

import { MKSwipeRow } from './MKSwipeRow';
import { SwipeList } from './SwipeList';

// What runs on the phone's own side stands still in a test.
jest.mock('@/platform/nativeDriver', () => ({ HAS_NATIVE_DRIVER: false }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const rest = () => act(() => jest.advanceTimersByTime(2000));

/** What the toolkit tells of a finger that came down at 0. */
const createTouch = (x: number, time: number) => ({
  nativeEvent: { touches: [{}] },
  touchHistory: {
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
    numberActiveTouches: 1,
    touchBank: [
      {
        touchActive: true,
        startPageX: 0,
        startPageY: 0,
        startTimeStamp: 0,
        previousPageX: 0,
        previousPageY: 0,
        previousTimeStamp: time - 100,
        currentPageX: x,
        currentPageY: 0,
        currentTimeStamp: time,
      },
    ],
  },
});

type Front = Record<string, (event: ReturnType<typeof createTouch>) => void> & { style: object };

/** The part of a row that slides aside. */
function getFront(text: string): Front {
  let element = screen.getByText(text).parent;
  while (element && !element.props.onStartShouldSetResponderCapture) element = element.parent;
  return element?.props as Front;
}

const touch = (text: string) =>
  act(() => getFront(text).onStartShouldSetResponderCapture?.(createTouch(0, 0)));

async function swipe(text: string, distance: number) {
  await touch(text);
  await act(() => getFront(text).onResponderGrant?.(createTouch(0, 0)));
  await act(() => getFront(text).onResponderMove?.(createTouch(distance, 1000)));
  await act(() => getFront(text).onResponderRelease?.(createTouch(distance, 1000)));
  await rest();
}

test('a touch on another row closes the open one', async () => {
  await render(
    <SwipeList
      data={['one', 'two']}
      renderHiddenItem={() => null}
      renderItem={row => <MKText text={row} />}
    />,
  );
  await swipe('one', -100);
  expect(getFront('one')).toHaveProperty('style.transform', [{ translateX: -120 }]);
  await touch('two');
  await rest();
  expect(getFront('one')).toHaveProperty('style.transform', [{ translateX: 0 }]);
});

describe('a row to delete', () => {
  const deleteRow = jest.fn();
  beforeEach(() => deleteRow.mockClear());
  const draw = (props: { enableSwipeToDelete?: boolean; isEditable?: boolean }) => (
    <MKSwipeRow
      hiddenText="Delete"
      item="row"
      onPressDelete={deleteRow}
      onPressRow={() => undefined}
      {...props}>
      <MKText text="row" />
    </MKSwipeRow>
  );

  test.each([
    ['a long swipe deletes it, once', true, 0.6, 1],
    ['a swipe that stops half-way opens it', true, 0.4, 0],
    ['a long swipe opens it where that is all it does', false, 0.9, 0],
  ])('%s', async (_, enableSwipeToDelete, part, times) => {
    await render(draw({ enableSwipeToDelete }));
    await swipe('row', -part * WIDTH);
    expect(deleteRow.mock.calls).toEqual(Array(times).fill(['row']));
  });

  test('closes when its list is edited, and can then be deleted by its tick alone', async () => {
    await render(draw({}));
    await swipe('row', -100);
    expect(screen.getByRole('button', { name: 'Delete' })).toBeOnTheScreen();
    await screen.rerender(draw({ isEditable: true }));
    await rest();
    expect(getFront('row')).toHaveProperty('style.transform', [{ translateX: 0 }]);
    expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();
  });
});
