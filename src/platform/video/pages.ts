/*
 * Builds two HTML pages for a web view as strings, one around a `<video>`, the other around a
 * frame with the video site's player. The markup precedes the script, which looks its element up
 * at once. Values from the app enter the script as quoted literals and set the source last, when
 * the listeners are already attached, so no early event is missed. Events leave through
 * `ReactNativeWebView.postMessage`.
 */
import { quoteForScript as quote } from '@/utils/quoteForScript';

import type { FilmProps } from './types';

/**
 * Both pages start with it. The body needs a height too, since the player's percentage height
 * refers to it.
 */
const STYLE = `<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body, iframe, video { background: transparent; border: 0; height: 100%; margin: 0; width: 100%; }</style>`;

/** A page that plays a film and reports its events. */
export const makeFilmPage = ({ uri, poster, loop, hideControls }: FilmProps) => `${STYLE}
<video muted playsinline controlslist="nodownload"></video>
<script>
const video = document.querySelector('video');
const tell = event => ReactNativeWebView.postMessage(JSON.stringify({ event, time: video.currentTime }));
let lastUpdate = 0;
for (const event of ['canplay', 'error', 'play', 'pause']) video.addEventListener(event, () => tell(event));
video.addEventListener('timeupdate', ({ timeStamp }) => {
  if (timeStamp - lastUpdate < 1000) return;
  lastUpdate = timeStamp;
  tell('timeupdate');
});
video.addEventListener('click', () => { video.controls = true; });
Object.assign(video, ${quote({ controls: !hideControls, loop, poster, src: uri })});
</script>`;

/** A page with the video site's player that forwards messages between it and the app. */
export const makeSitePage = (address: string) => `${STYLE}
<iframe allow="autoplay; encrypted-media; fullscreen"></iframe>
<script>
const frame = document.querySelector('iframe');
const send = message => frame.contentWindow.postMessage(message, '*');
addEventListener('message', ({ data }) => ReactNativeWebView.postMessage(String(data)));
frame.src = ${quote(address)};
</script>`;
