import type { PaymentMethodCodes } from '../paymentMethodCodes';
import { createTextTable, onlyInChinese } from '../textTable';

/** The names of payment methods, in the order in which they are offered. */
type PaymentOptions = Partial<Record<PaymentMethodCodes, string>>;
type PaymentMaps = Record<'cnPaymentOptions' | 'iosPaymentOptions' | 'androidPaymentOptions', PaymentOptions>;

const paymentOptions = (maps: PaymentMaps) => ({
  allPaymentOptions: {
    ...maps.cnPaymentOptions,
    ...maps.iosPaymentOptions,
    ...maps.androidPaymentOptions,
  } as PaymentOptions,
  ...maps,
});

export const reviewOrderTexts = createTextTable(
  () => ({
    navTitle: 'Review Order',
    billingInfo: 'BILLING INFORMATION',
    useShipForBilling: 'Use shipping address for billing',
    paymentMethod: 'PAYMENT METHOD',
    reviewOrder: 'ORDER SUMMARY',
    cartDetails: 'CART DETAILS',
    subtotal: 'Subtotal',
    shippingInfo: 'SHIPPING INFORMATION',
    shipping: 'Shipping',
    estimatedShipping: 'Estimated Shipping',
    tax: 'Tax',
    total: 'Total:',
    orderSummary: 'Order summary',
    calculateTax: 'CALCULATE TAX',
    placeOrder: 'PLACE ORDER',
    authorizePayPal: 'AUTHORIZE PAYMENT WITH PAYPAL',
    authorizeKlarna: 'AUTHORIZE PAYMENT WITH KLARNA',
    cancel: 'Cancel',
    title: 'Select Payment Option',
    goToCart: 'Go to Cart',
    ...paymentOptions({
      cnPaymentOptions: {
        Alipay: 'Alipay',
        CreditCard: 'UnionPay (credit card only)',
      },
      iosPaymentOptions: {
        CreditCardEnding: 'Ending in',
        CreditCard: 'Credit or Debit Card',
        PayPal: 'PayPal',
        ApplePay: 'Apple Pay',
        KlarnaPayLater: 'Klarna',
      },
      androidPaymentOptions: {
        CreditCardEnding: 'Ending in',
        CreditCard: 'Credit or Debit Card',
        KlarnaPayLater: 'Klarna',
        PayPal: 'PayPal',
      },
    }),
    phoneNumber: 'Phone Number:',
    shippingMethod: 'Method:',
    orderQuestion: 'Question About Order #',
    termsCheckMsg: 'By placing this Order, I agree to the Mirelka ',
    termsAndConditions: 'Terms & Conditions',
    returnPolicy: 'Return Policy',
    and: 'and',
    privacyPolicy: 'Privacy Policy',
    tncAgreement: 'By placing this order you agree to our {0}, {1} and {2}',
    newsletter: 'Be the first to hear about new releases, special offers and more',
    chooseAnotherPayment: 'CHOOSE ANOTHER PAYMENT METHOD',
    retryWithPayPal: 'RETRY WITH PAYPAL',
    retryWithKlarna: 'RETRY WITH KLARNA',
    errorChargingOrder: {
      title: 'Error Charging Order',
      subtitle:
        "There's been an error with the payment method you've selected. Please go back and select another option.",
    },
    errorRecreatingOrder: {
      title: 'Technical Difficulties',
      subtitle:
        'It seems our server is having some issues! We apologize for the inconvenience. Please try to place your order in a few minutes.',
    },
    ...onlyInChinese<'estimatedShippingFee'>(),
  }),
  () => ({
    navTitle: '查看订单',
    billingInfo: '账单信息',
    useShipForBilling: '使用送货地址进行结算',
    paymentMethod: '付款方法',
    reviewOrder: '订购摘要',
    cartDetails: '购物车详情',
    subtotal: '小计',
    shippingInfo: '运送信息',
    shipping: '船运',
    estimatedShipping: '运输和处理',
    tax: '税',
    total: '总:',
    orderSummary: '订单摘要',
    calculateTax: '计算税',
    placeOrder: '下订单',
    authorizePayPal: '使用PayPal授权付款',
    authorizeKlarna: '使用Klarna授权付款',
    cancel: '取消',
    title: '选择付款选项',
    goToCart: '去购物车',
    ...paymentOptions({
      cnPaymentOptions: {
        Alipay: '支付宝',
        CreditCard: '银联（仅限信用卡）',
      },
      iosPaymentOptions: {
        PayPal: '贝宝',
        CreditCard: '信用卡或借记卡',
        ApplePay: 'Apple Pay',
        KlarnaPayLater: 'Klarna',
      },
      androidPaymentOptions: {
        PayPal: '贝宝',
        CreditCard: '信用卡或借记卡',
        KlarnaPayLater: 'Klarna',
      },
    }),
    phoneNumber: '电话:',
    shippingMethod: '方法：',
    orderQuestion: '有关订单号的问题',
    termsCheckMsg: '发出此订单，即表示我同意Mirelka',
    termsAndConditions: '条款及细则',
    returnPolicy: '退货政策',
    and: '和',
    privacyPolicy: '隐私政策',
    tncAgreement: '发出此订单即表示您同意我们的{0}，{1}和{2}',
    newsletter: '成为第一个了解新版本，特惠和更多内容的人',
    chooseAnotherPayment: '选择其他付款方式',
    retryWithPayPal: '使用PayPal重试',
    retryWithKlarna: '使用Klarna重试',
    errorChargingOrder: {
      title: '错误计费顺序',
      subtitle: '您选择的付款方式存在错误。请返回并选择其他选项。',
    },
    errorRecreatingOrder: {
      title: '技术难点',
      subtitle: '看来我们的服务器有问题！我们对不便表示抱歉。请尝试在几分钟内下订单。',
    },
    estimatedShippingFee: '预计运送',
  }),
);
