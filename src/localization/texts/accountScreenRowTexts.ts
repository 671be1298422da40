import { createTextTable } from '../textTable';
import { getWebViewByKeyword } from '../webPages';

/** A row of the account tab. It opens its page or its screen, unless the tab gives it something else to do. */
export type AccountRowItem = {
  label: string;
  iconKey?: 'feedback' | 'orders' | 'track' | 'refer' | 'seller';
  url?: string;
  screen?: { name: 'MyOrdersScreen' | 'LocaleSelectionScreen' | 'LoyaltyLandingScreen' };
};

const rows = <Key extends string>(group: Record<Key, AccountRowItem>) => group;

/** The account tab finds a row's look and action by its label (`AccountRow`), so no two labels may be the same. */
export const accountScreenRowTexts = createTextTable(
  () => ({
    loyaltyProgram: 'Your Vantrel Profile',
    region: 'REGION',
    contactUs: 'CONTACT US',
    version: 'App Version',
    login: 'LOGIN',
    userInfo: 'USER INFO',
    touchID: 'TOUCH ID',
    faceID: 'FACE ID',
    our_promise_web_views: rows({
      about: { label: 'About Us', url: getWebViewByKeyword('about').url },
      authenticity: { label: 'Authenticity', url: getWebViewByKeyword('authenticity').url },
      terms: { label: 'Terms and Conditions', url: getWebViewByKeyword('terms-and-conditions').url },
      privacy: { label: 'Privacy Policy', url: getWebViewByKeyword('privacy-policy').url },
      accessibility: { label: 'Accessibility', url: getWebViewByKeyword('accessibility').url },
      delivery: { label: 'Delivery and Returns', url: getWebViewByKeyword('returns').url },
      feedback: { label: 'Contact Us', iconKey: 'feedback', url: getWebViewByKeyword('contact-us').url },
    }),
    your_account_web_views: rows({
      orders: { label: 'My Orders', iconKey: 'orders', screen: { name: 'MyOrdersScreen' } },
      track: { label: 'Track Your Order', iconKey: 'track', url: getWebViewByKeyword('track-order').url },
      refer: { label: 'Refer a Friend', iconKey: 'refer', url: getWebViewByKeyword('refer').url },
      seller: {
        label: 'Become a Seller',
        iconKey: 'seller',
        url: getWebViewByKeyword('become-a-seller').url,
      },
      rate: { label: 'Rate The App', iconKey: 'feedback' },
    }),
  }),
  () => ({
    loyaltyProgram: undefined,
    region: '区域',
    contactUs: '联系我们',
    version: '应用版本',
    login: '登录',
    userInfo: '用户信息',
    touchID: '触摸ID',
    faceID: '脸部证件',
    our_promise_web_views: rows({
      about: { label: '关于我们', url: getWebViewByKeyword('about').url },
      authenticity: { label: '真伪', url: getWebViewByKeyword('authenticity').url },
      terms: { label: '使用条款和条件', url: getWebViewByKeyword('terms-and-conditions').url },
      privacy: { label: '隐私政策', url: getWebViewByKeyword('privacy-policy').url },
      accessibility: { label: '辅助功能', url: getWebViewByKeyword('accessibility').url },
      delivery: { label: '交货和退货政策', url: getWebViewByKeyword('returns').url },
      feedback: { label: '提供反馈意见', iconKey: 'feedback', url: getWebViewByKeyword('contact-us').url },
    }),
    your_account_web_views: rows({
      orders: { label: '我的订单', iconKey: 'orders', screen: { name: 'MyOrdersScreen' } },
      track: { label: '追踪您的订单', iconKey: 'track', url: getWebViewByKeyword('track-order').url },
      refer: { label: '介绍朋友', iconKey: 'refer', url: getWebViewByKeyword('refer').url },
      seller: { label: '成为卖家', iconKey: 'seller', url: getWebViewByKeyword('become-a-seller').url },
      rate: { label: '给APP打个分', iconKey: 'feedback' },
    }),
  }),
);
