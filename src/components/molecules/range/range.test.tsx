import { useState } from 'react';
import { render, screen, userEvent } from '@testing-library/react-native';

import { MKText } from '@/components/atoms/MKText';

import { findRange, moveFrom, moveUntil } from './range';
import { RangePicker } from './RangePicker';

const COUNT = 6;
test.each([
  ['from below until', moveFrom(1, { from: 0, until: 2 }, COUNT), { from: 1, until: 2 }],
  ['from past until', moveFrom(3, { from: 0, until: 2 }, COUNT), { from: 3, until: 4 }],
  ['from at the end', moveFrom(5, { from: 0, until: 2 }, COUNT), { from: 4, until: 5 }],
  ['until before from', moveUntil(2, { from: 3, until: 5 }, COUNT), { from: 1, until: 2 }],
  ['until at the start', moveUntil(0, { from: 3, until: 5 }, COUNT), { from: 0, until: 1 }],
  ['a single entry', moveUntil(0, { from: 0, until: 0 }, 1), { from: 0, until: 0 }],
])('%s', (_, range, expected) => expect(range).toEqual(expected));

const PRICES = ['0', '100', '500', '500'].map((value, index) => ({
  value,
  label: ['Free', '$100', '$500', '$501+'][index]!,
}));

test('of two entries with one value, the chosen one stays', () => {
  expect(findRange(PRICES, { until: '500' })).toEqual({ from: 0, until: 3 });
  expect(findRange(PRICES, { until: '500' }, { from: 0, until: 2 })).toEqual({ from: 0, until: 2 });
  expect(findRange(PRICES, { from: 'unknown' })).toEqual({ from: 0, until: 3 });
});

test('an owner that keeps the range through a new function each time is told once for each change', async () => {
  const told: string[] = [];
  const Owner = () => {
    const [range, setRange] = useState<{ from: string; until: string }>();
    return (
      <>
        <RangePicker
          fromLabel="From"
          initialRange={range}
          items={PRICES}
          onChange={next => {
            told.push(`${next.from}-${next.until}`);
            setRange(next);
          }}
          untilLabel="To"
        />
        <MKText text={`Up to ${range?.until}`} />
      </>
    );
  };
  const user = userEvent.setup();
  await render(<Owner />);
  await user.press(screen.getByRole('button', { name: 'To, $501+' }));
  await user.press(screen.getByRole('button', { name: '$100' }));
  expect(screen.getByText('Up to 100')).toBeOnTheScreen();
  expect(told).toEqual(['0-500', '0-100']);
});
