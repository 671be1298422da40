import type { ShareOutcome, SharedContent } from './types';

/** Opens the browser's share sheet. Where there is none, the link is copied. */
export async function share({ title, message, url }: SharedContent): Promise<ShareOutcome> {
  if (!navigator.share) {
    await navigator.clipboard.writeText(url);
    return { wasShared: true, activityType: 'copy' };
  }
  try {
    await navigator.share({ title, text: `${message}\n${url}` });
    return { wasShared: true };
  } catch (error) {
    if ((error as Error).name === 'AbortError') return { wasShared: false };
    throw error;
  }
}
