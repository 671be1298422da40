import { act, fireEvent, screen } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { findOpenScreen, renderScreens } from '@/testing/renderScreens';

import { custom, link, list, page, set, value } from '../testing/content';
import { HomeScreen } from './HomeScreen';
import { homeContentQuery, homeTab, prepareHome } from './prepareHome';

jest.mock('@/components/atoms/FullHeightLoading', () => ({ FullHeightLoading: jest.fn(() => null) }));

const CONTENT = 'GET /content/v1/search/contents';

const bar = (text: string, fields = {}) =>
  custom('mobileAnnouncement', { announcementText: value(text), ...fields });

const open = async (answers: Answers) => {
  const shop = openApp(answers);
  await renderScreens({ HomeScreen });
  return shop;
};

test('modules lead where their editors say', async () => {
  const category = custom('productCategory', {
    categoryById: { type: 'reference', facets: [{ key: 'id', value: '12' }] },
  });
  await open({
    [CONTENT]: {
      body: page(
        bar('Just news'),
        custom('mobileAnnouncementWithCountdown', {
          announcementText: value('Over'),
          startDateTime: { type: 'date', utcDate: '2020-01-01T00:00:00Z' },
          endDateTime: { type: 'date', utcDate: '2020-01-02T00:00:00Z' },
        }),
        bar('To a category', {
          productSet: custom('productSet', { set: set(0) }),
          productCategory: category,
          branchLink: value('https://link'),
        }),
        custom('mobilePromoBlock', {
          eyebrow: value('New'),
          headline: value('Sky blue'),
          url: link('/shopping/shoes'),
        }),
        custom('heroCarousel', { slides: list(custom('slide', { textOnImage: value('No way on') })) }),
      ),
    },
  });

  await fireEvent.press(await screen.findByText('Just news'));
  expect(screen.queryByText(/Over/)).toBeNull();
  await fireEvent.press(screen.getByText('No way on'));
  expect(await findOpenScreen()).toEqual(['HomeScreen', undefined]);

  await fireEvent.press(screen.getByText('Sky blue'));
  expect(await findOpenScreen()).toEqual(['ProductListingsScreen', { slug: 'shoes', categoryName: 'New' }]);
  await fireEvent.press(screen.getByText('To a category', { includeHiddenElements: true }));
  expect(await findOpenScreen()).toEqual(['ProductListingsScreen', { categoryId: 12, categoryName: '' }]);
});

test('an invitation says no more than its editors do', async () => {
  await open({
    [CONTENT]: {
      body: page(custom('mobileReferAFriendBanner', { titleText: value('Invite'), bodyText: value('') })),
    },
  });
  await screen.findByText('Invite');
  expect(screen.queryByText(/friend/)).toBeNull();
});

test('a page that could not be had can be asked for again, and outlives a failed refresh', async () => {
  const answers: Answers = { [CONTENT]: { status: 500 } };
  await open(answers);
  const refresh = await screen.findByText('Refresh');

  answers[CONTENT] = { body: page(bar('News')) };
  await fireEvent.press(refresh);
  await screen.findByText('News');

  answers[CONTENT] = { status: 500 };
  const { refreshControl } = screen.getByTestId('home-screen-section-list').props;
  await act(async () => refreshControl.props.onRefresh());
  screen.getByText('News');
});

test('the tab that was prepared begins with its content', async () => {
  openApp({ [CONTENT]: { body: page(bar('News')) } });
  await prepareHome();
  await queryClient.prefetchQuery(homeContentQuery);
  jest.mocked(FullHeightLoading).mockClear();
  await renderScreens({ HomeScreen: homeTab });
  screen.getByText('News');
  expect(FullHeightLoading).not.toHaveBeenCalled();
});
