import { createTextTable } from '../textTable';

export const accountScreenHeadingTexts = createTextTable(
  () => ({
    account: 'Your Account',
    orders: 'Your Orders',
    ourPromise: 'Our Promise',
    contactUs: 'Contact Us',
    settings: 'Settings',
    region: 'Region',
    loyaltyProgram: 'Loyalty Program',
  }),
  () => ({
    account: '帐户',
    orders: '订单',
    ourPromise: '我们保证',
    contactUs: '联系我们',
    settings: '设定',
    region: '区域',
    loyaltyProgram: undefined,
  }),
);
