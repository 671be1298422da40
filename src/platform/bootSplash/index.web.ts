/** How long, in ms, the first screen may take to render below the splash. */
export const RENDER_TIME = 0;

/** Whether the first slide may take the place of the splash before the shop is open. */
export const IS_SPLASH_REPLACED = true;

/** Removes the splash picture, which is part of the page. Without an animation, since the screen below is ready. */
export async function hideBootSplash(): Promise<void> {
  document.getElementById('boot-splash')?.remove();
}
