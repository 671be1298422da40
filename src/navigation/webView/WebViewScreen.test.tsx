import { onlineManager } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';

import * as deepLinks from '@/platform/deepLinks';
import type { PageState, WebViewProps } from '@/platform/webView/types';

import { WebViewScreen } from './WebViewScreen';

const mockGoBack = jest.fn();
jest.mock('../screenNavigation', () => ({
  useRootNavigation: () => ({ goBack: mockGoBack }),
  useRootRoute: () => ({ params: { url: 'https://shop.example/about', label: 'ABOUT US' } }),
}));
let mockPage: WebViewProps;
const mockLoad = jest.fn();
const mockUseEffect = useEffect;
jest.mock('@/platform/webView', () => ({
  WebView: function WebView(props: WebViewProps) {
    mockPage = props;
    mockUseEffect(() => mockLoad(), []);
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

test('a page that was opened without a network is loaded when that is back, once', async () => {
  const comeBack = () =>
    act(async () => {
      onlineManager.setOnline(false);
      onlineManager.setOnline(true);
    });
  mockLoad.mockClear();
  await render(<WebViewScreen />);
  await act(() => mockPage.onError!({ nativeEvent: { url: '', description: '' } }));
  await comeBack();
  await comeBack();
  expect(mockLoad).toHaveBeenCalledTimes(2);
});
