import { createTextTable } from '../textTable';

export const myOrdersTexts = createTextTable(
  () => ({
    headerTitle: 'My Orders',
    manualLookup: 'Lookup',
    empty: 'There are no orders to view.',
    error: 'There was an error loading your orders',
    errorAboveOrders: 'Error Fetching Orders - Tap to Try Again',
    orderError: 'There was an error loading your order',
    orderNum: 'ORDER #',
    shipTo: 'Ship To',
    total: 'Total',
    viewOrder: 'VIEW ORDER',
    trackOrder: 'TRACK ORDER',
    trackYourOrder: 'Track Your Order',
    retry: 'Retry',
  }),
  () => ({
    headerTitle: '我的订单',
    manualLookup: '抬头',
    empty: '没有订单可供查看。',
    error: '加载您的订单时出错',
    errorAboveOrders: '获取订单时出错 - 点按重试',
    orderError: '加载您的订单时出错  ',
    orderNum: '订购 #',
    shipTo: '运送到',
    total: '订单总计',
    viewOrder: '查看订单',
    trackOrder: '跟踪订单',
    trackYourOrder: '追踪您的订单',
    retry: '重试',
  }),
);
