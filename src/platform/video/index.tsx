import { useRef, useState } from 'react';

import { IOS } from '@/platform/device';
import { settings } from '@/platform/settings';

import { Page } from './Page';
import type { PageHandle } from './Page';
import { makeFilmPage, makeSitePage } from './pages';
import { getPlayerAddress } from './sitePlayer';
import type { FilmProps, SiteVideoProps } from './types';
import { usePlayInSight } from './usePlayInSight';
import { useSitePlayer } from './useSitePlayer';

export { getVideoTitle } from './sitePlayer';

export function Film(props: FilmProps) {
  const { autoplay, isInSight, onReady, onError, onProgress, onPlayingChange } = props;
  const page = useRef<PageHandle>(null);
  const isPlaying = useRef(false);
  const [isReady, setIsReady] = useState(false);
  const [html] = useState(() => makeFilmPage(props));

  usePlayInSight(
    {
      play: () => page.current?.run('video.play()'),
      pause: () => page.current?.run('video.pause()'),
      isPlaying: () => isPlaying.current,
    },
    { autoplay, canPlay: isReady && isInSight },
  );
  const receive = (message: string) => {
    const { event, time } = JSON.parse(message) as { event: string; time: number };
    if (event === 'canplay') {
      setIsReady(true);
      onReady();
    } else if (event === 'timeupdate') onProgress(time);
    else if (event === 'error') onError();
    else {
      isPlaying.current = event === 'play';
      onPlayingChange(isPlaying.current);
    }
  };
  return <Page baseUrl={settings.BASE_URL} html={html} onError={onError} onMessage={receive} ref={page} />;
}

/** The video site rejects the default user agent of Android's web view. */
const USER_AGENT =
  'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36';

export function SiteVideo(props: SiteVideoProps) {
  const page = useRef<PageHandle>(null);
  const receive = useSitePlayer(props, message => page.current?.run(`send(${JSON.stringify(message)})`));
  return (
    <Page
      baseUrl={settings.BASE_DOTCOM_URL}
      html={makeSitePage(getPlayerAddress(props.videoId))}
      onError={props.onError}
      onMessage={receive}
      ref={page}
      userAgent={IOS ? undefined : USER_AGENT}
    />
  );
}
