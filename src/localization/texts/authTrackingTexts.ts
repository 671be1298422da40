import { createTextTable } from '../textTable';

export const authTrackingTexts = createTextTable(
  () => ({
    title: 'Mirelka values your privacy',
    body: 'We need your data permission to customize your app experience to your interests. We will never sell or share your data with external parties.',
    continue: 'CONTINUE',
  }),
  () => ({
    title: '您的隐私权受到Mirelka的重视',
    body: '我们需要您的数据许可权，才能根据您的兴趣定制您的应用程序体验。 我们绝不会与外部人士出售或共享您的数据。',
    continue: '同意',
  }),
);
