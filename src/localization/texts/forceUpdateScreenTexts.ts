import { createTextTable } from '../textTable';

/** Not part of `index.ts`, because only this one screen uses it. */
export const forceUpdateScreenTexts = createTextTable(
  () => ({
    title: 'New Update Available',
    content: 'Please, update to the latest version to continue using the app.',
    updateButton: 'Update NOW',
  }),
  () => ({
    title: '有新的更新可用',
    content: '请更新到最新版本以继续使用该应用程序。',
    updateButton: '现在更新',
  }),
);
