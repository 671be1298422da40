import { createTextTable } from '../textTable';

export const authAccountOptionsTexts = createTextTable(
  () => ({
    title: 'Log in or create your new account for the best experience.',
    body: 'Get special deals and check out faster with your Mirelka account.',
    goToAccount: 'LOG IN / CREATE ACCOUNT',
    skip: 'SKIP',
  }),
  () => ({
    title: '登陆会员账号',
    body: '解锁会员专享球鞋信息、专属折扣\n  还有极速消费体验',
    goToAccount: '登陆/注册',
    skip: '跳过',
  }),
);
