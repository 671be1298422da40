import { createTextTable } from '../textTable';

/** Legal texts for shoppers who read Chinese; the same on both sides. */
const consentTexts = () => ({
  navTitle: '注册协议及隐私政策',
  body1: [
    '在注册成为Mirelka用户之前，您需要完成注册流程，并通过点击同意的方式在线签署以下协议。',
    '请您在点击同意之前务必仔细阅读并充分理解各项条款，尤其是以粗体和下划线标注的条款，这些条款可能会为您设定义务或限制您的权利。',
  ],
  userRegistrationAgreement: ['《', 'Mirelka用户注册协议', '》'],
  privacyPolicy: ['《', 'Mirelka隐私政策', '》'],
  body2: [
    '如果您不同意上述协议，您将只能浏览商品，无法使用我们的产品或服务。完成注册即表示您已完全接受上述协议的全部内容，并同意Mirelka按照隐私政策处理您的个人信息。',
    '如果您对上述协议有任何疑问，请联系Mirelka客服。',
  ],
  agreeConfirmation: '点击同意即表示您已阅读并同意',
  willingnessToShare: '并愿意将您的订单信息共享给为完成此订单所必需的第三方合作方。',
  cannotUseAppOnDisagree: '如果您选择不同意，您无法继续使用Mirelka应用',
  agree: '同意',
  disagree: '不同意',
});

export const cnPrivacyTACModalTexts = createTextTable(consentTexts, consentTexts);
