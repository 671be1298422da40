import { Share } from 'react-native';

import { IOS } from '@/platform/device';

import type { ShareOutcome, SharedContent } from './types';

/** Opens the system's share sheet. Only that of iPhones takes the link separately. */
export async function share({ title, message, url }: SharedContent): Promise<ShareOutcome> {
  const answer = await Share.share(IOS ? { title, message, url } : { title, message: `${message}\n${url}` });
  return { wasShared: answer.action === Share.sharedAction, activityType: answer.activityType ?? undefined };
}
