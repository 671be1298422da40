import { render, screen, userEvent } from '@testing-library/react-native';
import { MKText } from '@/components/atoms/MKText';
import { Accordion } from './Accordion';

const DATA = [
  { title: 'Shipping', subListData: ['In 2 days'] },
  { title: 'Returns', subListData: ['Within 30 days'] },
  { title: 'Contact' },
];
type Row = (typeof DATA)[number];

const onPress = jest.fn();
const onExpandedChange = jest.fn();
const draw = (data: Row[]) => (
  <Accordion
    data={data}
    listItemProps={{ renderListItem: ({ title }) => <MKText text={title} />, onPress, onExpandedChange }}
    subListItemProps={{ renderSubListItem: ({ subListItem }) => <MKText text={subListItem} /> }}
  />
);
const getRow = (title: string) => screen.getByRole('button', { name: title });
const press = (title: string) => userEvent.setup().press(getRow(title));

beforeEach(() => jest.clearAllMocks());

test('one row is open at a time, and each is told', async () => {
  await render(draw(DATA));
  expect(screen.queryByText('In 2 days')).toBeNull();
  await press('Shipping');
  expect(screen.getByText('In 2 days')).toBeOnTheScreen();

  await press('Returns');
  expect(screen.queryByText('In 2 days')).toBeNull();
  expect(screen.getByText('Within 30 days')).toBeOnTheScreen();
  expect(onExpandedChange.mock.calls).toEqual([
    [true, DATA[0]],
    [false, DATA[0]],
    [true, DATA[1]],
  ]);
});

test('screen readers learn which row is open', async () => {
  await render(draw(DATA));
  await press('Returns');
  expect(getRow('Shipping')).toBeCollapsed();
  expect(getRow('Returns')).toBeExpanded();
});

test('a row without sub-items only tells of its press', async () => {
  await render(draw(DATA));
  await press('Contact');
  expect(onPress).toHaveBeenCalledWith(DATA[2]);
  expect(getRow('Contact').props.accessibilityState.expanded).toBeUndefined();
  expect(onExpandedChange).not.toHaveBeenCalled();
});

test('an open row stays open when the list grows, and is forgotten when it leaves', async () => {
  await render(draw(DATA.slice(0, 2)));
  await press('Returns');
  await screen.rerender(draw(DATA));
  expect(screen.getByText('Within 30 days')).toBeOnTheScreen();

  await screen.rerender(draw(DATA.slice(0, 1)));
  await screen.rerender(draw(DATA));
  expect(screen.queryByText('Within 30 days')).toBeNull();
});
