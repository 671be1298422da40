import { fireEvent, render, screen } from '@testing-library/react-native';

import { MKText } from '@/components/atoms/MKText';

import { findNearestTab, getStripStops, getTabAt } from './strip';
import { TabBodyScroller } from './TabBodyScroller';

test('the stops of the strip lie between the middles of its titles', () => {
  expect(getStripStops([40, 60, 20], 10)).toEqual([0, 70, 130]);
});

test.each([
  ['exactly on a tab', 100, 1, 1, 1],
  ['nearer to the next', 160, 1.6, 2, 2],
  ['in the middle: back to where the drag began', 50, 0.5, 0, 1],
  ['pulled beyond the first', -20, -0.2, 0, 0],
  ['pulled beyond the last', 220, 2.2, 2, 2],
])('%s', (_, x, tab, forward, backward) => {
  const found = getTabAt([0, 100, 200], x);
  expect(found).toBeCloseTo(tab);
  expect([findNearestTab(found, true) + 0, findNearestTab(found, false) + 0]).toEqual([forward, backward]);
});

test('a category with one tab is drawn', async () => {
  await render(
    <TabBodyScroller
      activeColors={['red']}
      content={['Boots page']}
      inactiveColors={['gray']}
      renderBodyItem={({ item }) => <MKText text={item} />}
      titles={['Boots']}
    />,
  );
  await fireEvent(screen.getByText('Boots'), 'layout', { nativeEvent: { layout: { width: 40 } } });
  await fireEvent.press(screen.getByText('Boots'));
  expect(screen.getByText('Boots page')).toBeOnTheScreen();
});
