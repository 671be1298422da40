import { act, render } from '@testing-library/react-native';

import * as deepLinks from '@/platform/deepLinks';
import type { PageState, WebViewProps } from '@/platform/webView/types';

import { WebViewScreen } from './WebViewScreen';

const mockGoBack = jest.fn();
jest.mock('../screenNavigation', () => ({
  useRootNavigation: () => ({ goBack: mockGoBack }),
  useRootRoute: () => ({ params: { url: 'https://shop.example/about', label: 'ABOUT US' } }),
}));
let mockPage: WebViewProps;
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const LINK = '{"navigation_path":"CartScreen"}';

test('a page stays open until it leads into the app, which follows that link once', async () => {
  const openBranchURL = jest.spyOn(deepLinks, 'openBranchURL').mockResolvedValue();
  await render(<WebViewScreen />);
  const report = (url: string) => act(() => mockPage.onNavigationStateChange!({ url } as PageState));

  await report('https://shop.example/returns');
  expect(mockGoBack).not.toHaveBeenCalled();
  await report(LINK);
  await report(LINK);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  expect(openBranchURL.mock.calls).toEqual([[LINK]]);
});
