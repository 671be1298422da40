import { IOS } from '@/platform/device';

import { createTextTable } from '../textTable';

export const authLocationTexts = createTextTable(
  () => ({
    title: 'Don’t miss local events and deals.',
    body: `Tap "Allow" when prompted to turn on location services or "${IOS ? 'Don’t Allow' : 'Deny'}" to skip. You can change permissions later in your Settings.`,
    continue: 'CONTINUE',
  }),
  () => ({
    title: '不要错过任何一个我们的活动和优惠',
    body: '允许Mirelka在您使用该应用时访问您的位置吗? 这些可在“设置”中配置。',
    continue: '同意',
  }),
);
