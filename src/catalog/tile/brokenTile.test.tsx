import { render, screen } from '@testing-library/react-native';

import type * as Boundaries from '@/platform/crashReporter/ErrorBoundary';
import { AppProviders, openApp } from '@/testing/openApp';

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
  openApp();
  const broken = { ...makeEntry({ id: 2 }), images: null } as never;
  const row = [makeEntry({ id: 1, shortDescription: 'First' }), broken, makeEntry({ id: 3 })];
  await render(<ProductSideScroller data={row} initialNumToRender={3} title="New" />, {
    wrapper: AppProviders,
  });
  expect(screen.getByText('First')).toBeOnTheScreen();
  expect(screen.getByText('Scree Trail Mid ')).toBeOnTheScreen();
  expect(mockReport).toHaveBeenCalledTimes(1);
});
