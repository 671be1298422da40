import { act, screen } from '@testing-library/react-native';
import type * as React from 'react';

import { openApp } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { player } from '@/testing/platform/video';
import { renderScreens } from '@/testing/renderScreens';

import { MKVideo } from './MKVideo';

let mockScroll: (isInSight: boolean) => void;
jest.mock('../modules/place', () => ({
  useIsInSight() {
    const [isInSight, setIsInSight] = jest.requireActual<typeof React>('react').useState(true);
    mockScroll = setIsInSight;
    return isInSight;
  },
}));

const SPINNER = 'loadingSpinner';

async function open(props: Partial<Parameters<typeof MKVideo>[0]>) {
  openApp();
  player.siteVideo = undefined;
  await renderScreens({
    Film: () => <MKVideo thumbnail="https://x/a.webp" videoProvider="Youtube" videoSource="" {...props} />,
  });
  await act(async () => jest.runOnlyPendingTimers());
}

test('a film of the video site starts again at its end when it shall loop', async () => {
  await open({ videoSource: 'https://www.youtube.com/watch?v=abc&t=3', loop: true });
  expect(player.siteVideo).toMatchObject({ videoId: 'abc', autoplay: true });
  screen.getByTestId(SPINNER);

  await act(async () => player.siteVideo!.onReady());
  expect(screen.queryByTestId(SPINNER)).toBeNull();
  await act(async () => player.siteVideo!.onStateChange('ended', 9));
  expect(player.seekTo).toHaveBeenCalledWith(0);
});

test.each([
  ['an unknown site', { videoProvider: 'Elsewhere', videoSource: 'https://elsewhere/1' }],
  ['an address without an id', { videoSource: 'https://www.youtube.com/abc' }],
  ['another site under the name of the known one', { videoSource: 'https://elsewhere/?v=abc' }],
])('%s stays a picture, without a spinner', async (_, props) => {
  await open(props);
  expect(player.siteVideo).toBeUndefined();
  expect(screen.queryByTestId(SPINNER)).toBeNull();
});

test('a film that fails stays a picture, without a spinner', async () => {
  await open({ videoProvider: 'MediaLibrary', videoSource: '/a.mp4' });
  screen.getByTestId(SPINNER);
  await act(async () => player.film!.onError());
  expect(screen.queryByTestId(SPINNER)).toBeNull();
});

test('a film that rests while it is out of sight is not reported as paused by the shopper', async () => {
  await open({ videoProvider: 'MediaLibrary', videoSource: '/a.mp4' });
  loggedCalls.logEvent.mockClear();
  const change = (isPlaying: boolean) => act(async () => player.film!.onPlayingChange(isPlaying));
  await change(true);
  await act(async () => mockScroll(false));
  await change(false);
  await act(async () => mockScroll(true));
  await change(true);
  await change(false);
  expect(loggedCalls.logEvent.mock.calls.map(([, details]) => details)).toEqual([
    expect.objectContaining({ Video_Action: 'playing' }),
    expect.objectContaining({ Video_Action: 'paused' }),
  ]);
});
