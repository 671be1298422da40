/** How long, in ms, the first screen may take to render below the splash. */
export const RENDER_TIME = 0;

/** The page comes with the picture on it; it fades and goes. */
export async function hideBootSplash(): Promise<void> {
  const splash = document.getElementById('boot-splash');
  if (!splash) return;
  const fade = splash.animate({ opacity: 0 }, { duration: 250, fill: 'forwards' });
  splash.style.pointerEvents = 'none';
  await fade.finished;
  splash.remove();
}
