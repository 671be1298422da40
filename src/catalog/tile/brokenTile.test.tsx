import { QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { queryClient } from '@/api/queryClient';
import type * as Boundaries from '@/platform/crashReporter/ErrorBoundary';
import { openApp } from '@/testing/openApp';

import { ProductSideScroller } from '../scrollers/ProductSideScroller';
import { makeEntry } from '../testing/products';

const mockReport = jest.fn();
jest.mock('@/analytics/crashReports/Bugsnag', () => ({
  Bugsnag: { leaveBreadcrumb: jest.fn() },
  BugsnagErrorBoundary: jest
    .requireActual<typeof Boundaries>('@/platform/crashReporter/ErrorBoundary')
    .createErrorBoundary(error => mockReport(error)),
}));

test('a product that can not be rendered is reported, and the others of its row stay', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { store } = openApp();
  const broken = { ...makeEntry({ id: 2 }), images: null } as never;
  const row = [makeEntry({ id: 1, shortDescription: 'First' }), broken, makeEntry({ id: 3 })];
  await render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <ProductSideScroller data={row} initialNumToRender={3} title="New" />
      </QueryClientProvider>
    </Provider>,
  );
  expect(screen.getByText('First')).toBeOnTheScreen();
  expect(screen.getByText('Scree Trail Mid ')).toBeOnTheScreen();
  expect(mockReport).toHaveBeenCalledTimes(1);
});
