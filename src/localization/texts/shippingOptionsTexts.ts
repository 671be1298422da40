import { createTextTable } from '../textTable';

export const shippingOptionsTexts = createTextTable(
  () => ({
    navTitle: 'Shipping Options',
    title: 'SELECT A SHIPPING OPTION',
    continueButton: 'CONTINUE TO PAYMENT OPTIONS',
    errorSelectingShipping: {
      title: 'Shipping Method Unavailable',
      subtitle: 'Please select another option, or simply try again.',
    },
    errorWithCreditCard: 'Unable to add credit card. Please try again.',
    errorWithPayPal: 'Unable to add PayPal as your payment method. Please try again.',
    errorWithApplePay: 'Unable to add Apple Pay as your payment method. Please try again.',
    errorWithAlipay: 'Unable to add AliPay as your payment method. Please try again.',
    errorGeneric: 'Unable to add your selected payment method. Please try again.',
    reviewYourOrder: 'review your order',
    saveCC: 'Save my card details for future use',
  }),
  () => ({
    navTitle: '送货选项',
    title: '选择运输选项',
    continueButton: '继续付款选项',
    errorSelectingShipping: {
      title: '运送方式不可用',
      subtitle: '请选择其他选项，或直接重试。',
    },
    errorWithCreditCard: '无法添加信用卡。请再试一遍。',
    errorWithPayPal: '无法添加贝宝作为您的付款方式。请再试一遍。',
    errorWithApplePay: '无法将Apple Pay添加为付款方式。请再试一遍。',
    errorWithAlipay: '无法添加支付宝作为您的付款方式。请再试一遍。',
    errorGeneric: 'Unable to add your selected payment method. Please try again.',
    reviewYourOrder: '查看你的订单',
    saveCC: '保存我的卡详细信息以备将来使用',
  }),
);
