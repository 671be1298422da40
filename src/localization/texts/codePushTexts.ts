import { createTextTable } from '../textTable';

export const codePushTexts = createTextTable(
  () => ({
    title: 'Update Ready',
    mandatoryUpdateMessage: 'We’ve made important improvements to the app. Restart it now to continue.',
    installUpdate: 'RESTART NOW',
    flashBanner: 'A new version of the app is ready.',
    restartNow: 'RESTART',
    dismiss: 'LATER',
  }),
  () => ({
    title: '更新已就绪',
    mandatoryUpdateMessage: '我们对应用进行了重要改进。请立即重新启动以继续使用。',
    installUpdate: '立即重新启动',
    flashBanner: '应用的新版本已准备就绪。',
    restartNow: '重新启动',
    dismiss: '稍后',
  }),
);
