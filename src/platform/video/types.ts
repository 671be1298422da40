import type { Ref } from 'react';

interface PlayerProps {
  /**
   * Starts playing without a press. A player that is out of sight waits, and pauses when it leaves the visible area.
   */
  autoplay: boolean;
  isInSight: boolean;
  /** It can play. */
  onReady: () => void;
  onError: () => void;
}

/** Fills its parent with a film from a file, muted at first. */
export interface FilmProps extends PlayerProps {
  uri: string;
  /** The picture that is shown before the film starts. */
  poster: string;
  loop: boolean;
  /** The controls appear with the first tap. */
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
