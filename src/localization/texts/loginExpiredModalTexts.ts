import { createTextTable } from '../textTable';

export const loginExpiredModalTexts = createTextTable(
  () => ({
    title: "You've been logged out",
    subtitle: "You've likely changed your password on another device or your session has expired.",
    okay: 'Ok',
    goToLogin: 'Go To Login',
  }),
  () => ({
    title: '您已登出',
    subtitle: '您可能已在另一台设备上更改了密码，或者会话已过期。',
    okay: '好的',
    goToLogin: '前往登入',
  }),
);
