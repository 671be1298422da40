import { settings } from '@/platform/settings';

import { createTextTable } from './textTable';

const PATHS = {
  'contact-us': 'contact-us',
  about: 'about-us',
  authenticity: 'authenticity',
  returns: 'legal/delivery-and-returns',
  'terms-and-conditions': 'legal/terms-and-conditions',
  'privacy-policy': 'legal/privacy-and-cookies-policy',
  accessibility: 'legal/accessibility',
  'track-order': 'track-your-order',
  refer: 'share',
  'become-a-seller': 'sell',
  faq: 'legal/faqs',
};

export type WebPageKey = keyof typeof PATHS;
export type WebPage = { label: string; url: string };

const pages = (language: string, labels: Record<WebPageKey, string>) =>
  Object.fromEntries(
    Object.entries(PATHS).map(([key, path]) => [
      key,
      { label: labels[key as WebPageKey], url: `${settings.BASE_DOTCOM_URL}/${language}/${path}` },
    ]),
  ) as Record<WebPageKey, WebPage>;

/** Pages of the shop's web site that the app shows in its web view. */
const webPages = createTextTable(
  () =>
    pages('en-us', {
      'contact-us': 'CONTACT US',
      about: 'ABOUT US',
      authenticity: 'AUTHENTICITY',
      returns: 'DELIVERY AND RETURNS',
      'terms-and-conditions': 'TERMS AND CONDITIONS',
      'privacy-policy': 'PRIVACY POLICY',
      accessibility: 'ACCESSIBILITY',
      'track-order': 'TRACK YOUR ORDER',
      refer: 'REFER A FRIEND',
      'become-a-seller': 'BECOME A SELLER',
      faq: 'FAQs',
    }),
  () =>
    pages('zh-cn', {
      'contact-us': '联系我们',
      about: '关于我们',
      authenticity: '真伪',
      returns: '交货和退货政策',
      'terms-and-conditions': '使用条款和条件',
      'privacy-policy': '隐私政策',
      accessibility: '无障碍访问',
      'track-order': '追踪您的订单',
      refer: '介绍个朋友',
      'become-a-seller': '成为卖家',
      faq: 'FAQs',
    }),
);

export const getWebViewByKeyword = (key: WebPageKey): WebPage => webPages[key];

/** The page of a document that a Chinese consent text names, by the page's key or the document's title. */
export function getCNPrivacyTOCLink(label: string): WebPage {
  const isAgreement = label === 'terms-and-conditions' || label === 'Mirelka用户注册协议';
  return getWebViewByKeyword(isAgreement ? 'terms-and-conditions' : 'privacy-policy');
}
