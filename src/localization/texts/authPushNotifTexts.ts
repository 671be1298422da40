import { createTextTable } from '../textTable';

export const authPushNotifTexts = createTextTable(
  () => ({
    title: 'Learn about special offers first.',
    body: 'Tap "Allow" when prompted to be the first to know about exclusive sales, and to receive app-only offers. You can change permissions later in your Settings.',
    continue: 'CONTINUE',
  }),
  () => ({
    title: '第一时间接收优惠及活动信息',
    body: '注册会员并在第一时间享受专属折扣及福利\n  这些可之后在“设置”中配置',
    continue: '同意',
  }),
);
