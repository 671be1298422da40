/**
 * Loads the page again. Without a network the page could not come back, so the running one stays.
 */
export async function restartApp(): Promise<void> {
  if (navigator.onLine) window.location.reload();
}
