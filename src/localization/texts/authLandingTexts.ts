import { createTextTable } from '../textTable';

/** Read in order, the keys make one sentence; those with the shop's name open the page that they name. */
const privacyAndTOC = {
  '关于《': true,
  Mirelka用户注册协议: true,
  '》与《': true,
  Mirelka隐私政策: true,
  '》': true,
};

export const authLandingTexts = createTextTable(
  () => ({
    title: "Don't miss out on local events and deals!",
    body: 'The greatest sneakers and streetwear in the world.\n100% authentic, in stock and ready to ship.',
    getStarted: 'GET STARTED',
    privacyAndTOC,
  }),
  () => ({
    title: '不要错过当地的活动和优惠！',
    body: '地表最强潮流球鞋玩酷据点\n百分百正品体验\n库存充足 美国直邮',
    getStarted: '开始搞鞋',
    privacyAndTOC,
  }),
);
