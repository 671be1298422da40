import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import type { Router } from '../router.ts';
import { Reply } from '../router.ts';

/**
 * The site that hosts films of others. Whatever the video's id is, its player shows the one film that there is. It
 * stands in a frame and talks to the page around it by messages: it answers whoever is "listening", obeys a
 * "command" and tells of its state and its time.
 */
export const registerVideoSite = (root: Router): void => {
  const site = root.under(LOCAL_PATHS.videoSite);

  site.get(
    '/embed/:videoId',
    () => new Reply({ body: PLAYER, headers: { 'content-type': 'text/html; charset=utf-8' } }),
  );
  site.get('/oembed', ({ query }) => ({ title: `Film ${query.get('url')?.split('v=')[1] ?? ''}`.trim() }));
};

const FILM = `${LOCAL_PATHS.platform}/media/films/court-season.mp4`;

const PLAYER = `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>body, video { background: #000; height: 100%; margin: 0; width: 100%; }</style>
<video controls muted playsinline src="${FILM}"></video>
<script>
  const video = document.querySelector('video');
  const tell = (event, info) => parent.postMessage(JSON.stringify({ event, info }), '*');
  const commands = {
    playVideo: () => video.play(),
    pauseVideo: () => video.pause(),
    seekTo: seconds => { video.currentTime = seconds; },
  };
  let isKnown = false;
  addEventListener('message', ({ data }) => {
    const { event, func, args = [] } = JSON.parse(data);
    if (event === 'command') commands[func]?.(...args);
    if (event !== 'listening' || isKnown) return;
    isKnown = true;
    tell('onReady', null);
  });
  const STATES = { ended: 0, playing: 1, pause: 2 };
  for (const [name, playerState] of Object.entries(STATES)) {
    video.addEventListener(name, () => tell('infoDelivery', { playerState, currentTime: video.currentTime }));
  }
  video.addEventListener('timeupdate', () => tell('infoDelivery', { currentTime: video.currentTime }));
</script>
`;
