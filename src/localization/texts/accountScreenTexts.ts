import { createTextTable } from '../textTable';

export const accountScreenTexts = createTextTable(
  () => ({
    touchIDReason: 'To securely store your Mirelka credentials',
    logout: 'LOG OUT',
    currentBalance: 'Your current balance is:',
    button: 'LOG IN / CREATE ACCOUNT',
    emailSubject: 'Hello',
    feedback: 'Thank you for the feedback',
    wouldYouFeedback: 'Would you like to provide feedback?',
    wouldYouRecommend: 'Would you recommend the Mirelka app to a friend?',
    recommendError: 'Sorry, we encountered an error opening the app store. Please try again.',
    recommendSuccess: 'Thank you for rating us in the app store!',
    loginBody: 'Log in or create an account to easily make purchases and track orders.',
    navTitleEdit: 'Edit Account',
    logoutPromptTitle: 'Are you sure you want to log out?',
  }),
  () => ({
    touchIDReason: '安全存储您的Mirelka登录信息',
    logout: '登出',
    currentBalance: '您目前的余额是：',
    button: '登录/创建帐户',
    emailSubject: 'Hello',
    feedback: '感谢您的反馈',
    wouldYouFeedback: '您想提供反馈吗?',
    wouldYouRecommend: '您会向朋友推荐Mirelka应用程序吗？',
    recommendError: '抱歉，我们在打开应用商店时遇到错误。请再试一遍',
    recommendSuccess: '感谢您在应用商店中为我们评分!',
    loginBody: '会员可以方便地购物和跟踪订单。',
    navTitleEdit: '编辑帐户',
    logoutPromptTitle: '您确定要注销吗？',
  }),
);
