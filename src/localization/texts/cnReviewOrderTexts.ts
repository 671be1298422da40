import { createTextTable } from '../textTable';

export const cnReviewOrderTexts = createTextTable(
  () => ({
    navTitle: 'Confirm Order',
    addressSectionTitle: 'Receiver:',
    reviewOrderTitle: 'Order Summary',
    phone: 'phone:',
    myCartTitle: 'Shopping Cart',
    subtotal: 'Subtotal',
    discount: 'Discount',
    shipping: 'Shipping',
    tax: 'Tax',
    totalPayment: 'Total Payment',
    genericError: {
      title: 'Something is wrong',
      subtitle: 'Our engineers have received the alert and are working hard to solve the problem!',
    },
    errorChargingOrder: {
      title: 'Error Charging Order',
      subtitle:
        "There's been an error while processing payment via Alipay. Please try again or come back later.",
    },
  }),
  () => ({
    navTitle: '确认订单',
    addressSectionTitle: '收货人:',
    reviewOrderTitle: '订单汇总',
    phone: '电话:',
    myCartTitle: '我的购物车',
    subtotal: '小计',
    discount: '折扣',
    shipping: '运输',
    tax: '税额',
    totalPayment: '合计支付',
    genericError: {
      title: '有些不对劲',
      subtitle: '我们的工程师已收到警报，正在努力解决问题！',
    },
    errorChargingOrder: {
      title: '错误计费顺序',
      subtitle: '通过支付宝处理付款时出错。请重试或稍后再回来。',
    },
  }),
);
