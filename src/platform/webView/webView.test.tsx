import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { View } from 'react-native';

import { WebView } from '.';

const mockUseEffect = useEffect;
const MockView = View;
const mockOpened = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: function Page(props: object) {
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
    expect(mockOpened).toHaveBeenCalledTimes(2);
  },
);
