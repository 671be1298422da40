/*
 * Controls the video site's embedded player with JSON messages, and asks the site for titles.
 * Commands leave through the `post` that the caller supplies. What the player answers must be
 * handed to `receive`, which remembers the last time and state and turns changes into calls of the
 * listener.
 */
import type { SiteVideoState } from './types';
import { getVideoSite } from './videoSite';

export const getPlayerAddress = (videoId: string) =>
  `${getVideoSite()}/embed/${encodeURIComponent(videoId)}?enablejsapi=1&playsinline=1&rel=0`;

const STATES: Partial<Record<number, SiteVideoState>> = { 0: 'ended', 1: 'playing', 2: 'paused' };

type PlayerMessage = { event?: string; info?: { currentTime?: number; playerState?: number } | null };

/**
 * Text that isn't JSON, and values such as `null`, become an empty object, which `receive` can
 * take apart.
 */
function parse(data: unknown): PlayerMessage {
  try {
    return (typeof data === 'string' && JSON.parse(data)) || {};
  } catch {
    return {};
  }
}

interface Listener {
  onReady: () => void;
  onStateChange: (state: SiteVideoState, time: number) => void;
}

/** Controls the video site's player, which runs in a frame, through its message protocol. */
export function createSitePlayer(post: (message: string) => void, { onReady, onStateChange }: Listener) {
  let time = 0;
  let state: number | undefined;
  let isPlaying = false;
  const command = (func: string, ...args: unknown[]) =>
    post(JSON.stringify({ event: 'command', func, args }));

  return {
    /** The player sends its events only after this message. */
    greet: () => post(JSON.stringify({ event: 'listening', channel: 'widget' })),
    play() {
      // Set before the player confirms it, so a player that is hidden while it still starts counts
      // as playing.
      isPlaying = true;
      command('playVideo');
    },
    pause: () => command('pauseVideo'),
    isPlaying: () => isPlaying,
    seekTo: (seconds: number) => command('seekTo', seconds, true),

    receive(data: unknown) {
      const { event, info } = parse(data);
      if (event === 'onReady' || event === 'initialDelivery') onReady();
      time = info?.currentTime ?? time;
      const next = info?.playerState ?? state;
      if (next === state) return;
      // Kept for unnamed states too: 1, 3, 1 reports `playing` twice, while 1, 1 reports it once.
      state = next;
      const name = STATES[next!];
      if (!name) return; // It loads, or has not begun.
      isPlaying = name === 'playing';
      onStateChange(name, time);
    },
  };
}

/** The title of a video, or undefined if the request fails. */
export async function getVideoTitle(videoId: string): Promise<string | undefined> {
  const site = getVideoSite();
  // The id is encoded twice, as a parameter within a parameter: `a&b` becomes `a%26b`, then
  // `a%2526b`.
  const page = encodeURIComponent(`${site}/watch?v=${encodeURIComponent(videoId)}`);
  try {
    const response = await fetch(`${site}/oembed?format=json&url=${page}`);
    return response.ok ? (await response.json()).title : undefined;
  } catch {
    return undefined;
  }
}
