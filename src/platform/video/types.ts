import type { Ref } from 'react';

interface PlayerProps {
  /** Plays at once. A player out of sight waits for that, and rests when it gets there. */
  autoplay: boolean;
  isInSight: boolean;
  /** It can play. */
  onReady: () => void;
  onError: () => void;
}

/** Fills its parent with a film from a file, muted at first. */
export interface FilmProps extends PlayerProps {
  uri: string;
  /** The address of the picture before the first one of the film. */
  poster: string;
  loop: boolean;
  /** They come with the first tap. */
  hideControls: boolean;
  /** Called every second, with seconds. */
  onProgress: (time: number) => void;
  onPlayingChange: (isPlaying: boolean) => void;
}

export type SiteVideoState = 'playing' | 'paused' | 'ended';

export interface SiteVideoHandle {
  /** To a moment, in seconds. */
  seekTo: (time: number) => void;
}

/** Fills its parent with the video site's own player. */
export interface SiteVideoProps extends PlayerProps {
  ref?: Ref<SiteVideoHandle>;
  videoId: string;
  /** `time` is the moment of the video, in seconds. */
  onStateChange: (state: SiteVideoState, time: number) => void;
}
