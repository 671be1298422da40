/*
 * Tests how the native web view replaces a lost page and where it sends links. The library's view
 * is mocked by a plain one, whose props the tests read and call as the library would.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Linking, View } from 'react-native';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';

import { WebView } from '.';

/**
 * Jest moves `jest.mock` above the imports, and lets its factory use outside variables only if
 * their names start with `mock`, in any case.
 */
const mockUseEffect = useEffect;
const MockView = View;
const mockOpened = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: function Page(props: object) {
    // With the empty list it counts mounts, not renders.
    mockUseEffect(() => mockOpened(), []);
    return <MockView {...props} testID="page" />;
  },
}));

test.each(['onRenderProcessGone', 'onContentProcessDidTerminate'])(
  'a new view replaces one after %s',
  async lost => {
    mockOpened.mockClear();
    await render(<WebView source={{ uri: 'https://pay.example' }} />);
    await act(() => screen.getByTestId('page').props[lost]());
    // Once for the first view and once for the one with the new key.
    expect(mockOpened).toHaveBeenCalledTimes(2);
  },
);

test.each([
  ['alipays://platformapi/startapp?orderSuffix=1', false],
  ['mailto:support@mirelka.example', false],
  ['https://pay.example/2', true],
  ['about:srcdoc', true],
  ['data:text/html,1', true],
  ['blob:https://pay.example/3', true],
])('whether %s stays in the page: %s', async (url, isWebPage) => {
  // The rejection must be caught by the component, as no app may take the link.
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockRejectedValue(new Error('No app'));
  const canOpenURL = jest.spyOn(Linking, 'canOpenURL').mockReset();
  await render(<WebView source={{ uri: 'https://pay.example' }} />);
  const { originWhitelist, onShouldStartLoadWithRequest } = screen.getByTestId('page').props;
  const load = jest.fn();
  // The library's own function decides here, so the whitelist is tested together with the
  // callback.
  const follow = createOnShouldStartLoadWithRequest(load, originWhitelist, onShouldStartLoadWithRequest);
  await act(async () => follow({ nativeEvent: { url, lockIdentifier: 1 } } as Parameters<typeof follow>[0]));
  expect(load.mock.calls).toEqual([[isWebPage, url, 1]]);
  expect(openURL.mock.calls).toEqual(isWebPage ? [] : [[url]]);
  expect(canOpenURL).not.toHaveBeenCalled();
});
