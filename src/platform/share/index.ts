import { Share } from 'react-native';

import type { ShareOutcome, SharedContent } from './types';

/** Opens the system's share sheet. */
export async function share({ title, message, url }: SharedContent): Promise<ShareOutcome> {
  const answer = await Share.share({ title, message, url });
  return { wasShared: answer.action === Share.sharedAction, activityType: answer.activityType ?? undefined };
}
