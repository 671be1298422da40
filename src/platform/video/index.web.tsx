import { useEffect, useRef, useState } from 'react';

import { getPlayerAddress } from './sitePlayer';
import type { FilmProps, SiteVideoProps } from './types';
import { usePlayInSight } from './usePlayInSight';
import { useSitePlayer } from './useSitePlayer';

export { getVideoTitle } from './sitePlayer';

const fill = { border: 0, display: 'block', height: '100%', width: '100%' } as const;

const PROGRESS_INTERVAL = 1000;

/** Neither a seek bar nor times. */
const CONTROLS_RULES = ['timeline', 'current-time-display', 'time-remaining-display']
  .map(part => `video::-webkit-media-controls-${part} { display: none; }`)
  .join('\n');

export function Film(props: FilmProps) {
  const {
    uri,
    poster,
    autoplay,
    isInSight,
    loop,
    hideControls,
    onReady,
    onError,
    onProgress,
    onPlayingChange,
  } = props;
  const video = useRef<HTMLVideoElement>(null);
  const [isReady, setIsReady] = useState(false);
  const [hasControls, setHasControls] = useState(!hideControls);
  const lastProgress = useRef(0);

  usePlayInSight(
    {
      // Browsers may block autoplay. The controls then let the shopper start the film.
      play: () => void video.current?.play().catch(() => setHasControls(true)),
      pause: () => video.current?.pause(),
      isPlaying: () => video.current?.paused === false,
    },
    { autoplay, canPlay: isReady && isInSight },
  );
  return (
    <>
      <style href="film-controls" precedence="default">
        {CONTROLS_RULES}
      </style>
      <video
        controls={hasControls}
        controlsList="nodownload noplaybackrate"
        disablePictureInPicture
        loop={loop}
        muted
        onCanPlay={() => {
          setIsReady(true);
          onReady();
        }}
        onClick={() => setHasControls(true)}
        onError={onError}
        onPause={() => onPlayingChange(false)}
        onPlay={() => onPlayingChange(true)}
        onTimeUpdate={({ timeStamp, currentTarget }) => {
          if (timeStamp - lastProgress.current < PROGRESS_INTERVAL) return;
          lastProgress.current = timeStamp;
          onProgress(currentTarget.currentTime);
        }}
        playsInline
        poster={poster || undefined}
        ref={video}
        src={uri}
        style={{ ...fill, objectFit: 'contain' }}
      />
    </>
  );
}

export function SiteVideo(props: SiteVideoProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useSitePlayer(props, message => frame.current?.contentWindow?.postMessage(message, '*'));

  useEffect(() => {
    const handleMessage = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) receive(data);
    };
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, [receive]);

  return (
    <iframe
      allow="autoplay; encrypted-media; fullscreen"
      ref={frame}
      src={getPlayerAddress(props.videoId)}
      style={fill}
      title="Video"
    />
  );
}
