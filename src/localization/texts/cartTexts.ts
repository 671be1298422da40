import { settings } from '@/platform/settings';

import { createTextTable } from '../textTable';

export const cartTexts = createTextTable(
  () => ({
    cartLimitAlert: "To ensure a smooth experience, you're limited to {itemsLimit} items per order.",
    headerTitle: 'Shopping Cart ({amount})',
    empty: 'Your Shopping Cart is Empty',
    changedMeanwhile: {
      title: 'Your Shopping Cart Has Changed',
      subtitle: 'Please check your order and its total before you place it.',
    },
    emptiedMeanwhile: {
      title: 'Your Shopping Cart Is Empty Now',
      subtitle: 'Its items have been ordered or removed in another window or on another device.',
    },
    subTotal: 'Subtotal',
    discount: 'Discount',
    estimatedShipping: 'Estimated Shipping',
    estimatedShippingTaxesIncluded: 'Estimated shipping and taxes have been included',
    estimatedShippingIncluded: 'Estimated shipping has been included',
    cannotApplyApplePayAutoPromoCode:
      'You’ve applied a promo code that will be automatically applied when checking out using Apple Pay.',
    shipWillBeUpdated: 'The actual shipping cost will be updated after filling in the shipping address',
    total: 'Total:',
    checkout: 'CHECKOUT',
    delete: 'Delete',
    cancel: 'Cancel',
    apply: 'Apply',
    invalidCode: 'Invalid Promo Code',
    discountApplied: '{promocode} APPLIED',
    remove: 'Remove',
    editSize: 'Edit Size',
    moveToFavorites: 'Move to Favorites',
    itemInFavorites: 'Item in Favorites',
    size: 'Size',
    quantity: 'Quantity',
    cartDetails: 'CART DETAILS',
    productExpired: 'Product has expired.\nTap to learn more.',
    removeAndView: 'Remove and View {name}',
    removeOnly: 'Remove Only',
    removeAllInvalidAndView: 'Remove All Invalid Products and View {name}',
    removeAllInvalidOnly: 'Remove All Invalid Products Only',
    productExpiredAlert: {
      title: 'Product Has Expired',
      subtitle:
        '{name} is no longer in stock and has to be removed from your cart. There may be more available, but the price may have changed. Would you like to take a look before you add it back?',
    },
    promoCodeAndOrbiskPoints: 'Promo Code & Orbisk Points',
    errorFetchingBag: "There's been an error syncing your cart. Tap here to try again.",
    accordionTexts: {
      authenticity: {
        title: 'Authenticity Guaranteed',
        content:
          'Authenticity is the foundation of our business. Our expert team of highly trained authenticators inspects every item that we sell, and we source our goods only from suppliers that we trust.',
      },
      inStock: {
        title: 'In stock & ready to ship',
        content:
          'We hold and authenticate our inventory on site, so you never have to wait for goods from an outside seller. Please allow 1-3 business days for processing and order verification before your order ships.',
      },
      returns: {
        title: 'Returns accepted',
        content: `We offer free global returns for all eligible, full-priced items. Final sale items are marked on the product page. [Return Policy](${settings.BASE_DOTCOM_URL}/en-us/legal/delivery-and-returns)`,
      },
    },
    youMayAlsoLike: 'You May Also Like',
    promoCodeError: 'Error applying promo code',
    enterPromoCode: 'Enter Promo Code',
  }),
  () => ({
    cartLimitAlert: '为了确保物流顺利到达，每个订单限购 {itemsLimit} 件商品.',
    headerTitle: '购物车 ({amount})',
    empty: '你的购物车是空的',
    changedMeanwhile: { title: '您的购物车已更改', subtitle: '请在提交订单前核对商品和总价。' },
    emptiedMeanwhile: { title: '您的购物车已清空', subtitle: '其中的商品已在其他窗口或设备上下单或移除。' },
    subTotal: '小计',
    discount: '折扣 ',
    estimatedShipping: '预计运送',
    estimatedShippingTaxesIncluded: '包括估计的运费和税费。',
    estimatedShippingIncluded: '估计运费已包括在内',
    cannotApplyApplePayAutoPromoCode: '您已应用促销代码，当您使用 Apple Pay 结账时，该代码将自动应用.',
    shipWillBeUpdated: '实际运费会在填写收货地址后更新',
    total: '订单总计:',
    checkout: '结帐',
    delete: '删除',
    cancel: '取消',
    apply: '应用',
    invalidCode: '促销代码无效',
    discountApplied: '{promocode}已应用',
    remove: '去掉',
    editSize: '编辑尺寸',
    moveToFavorites: '移至收藏夹',
    itemInFavorites: '收藏夹中的项目',
    size: '尺寸',
    quantity: '数量',
    cartDetails: '我的购物车',
    productExpired: '产品已过期。\n点按以了解更多信息。',
    removeAndView: '删除并查看{name}',
    removeOnly: '仅删除',
    removeAllInvalidAndView: '删除所有无效的产品并查看{name}',
    removeAllInvalidOnly: '仅删除所有无效产品',
    productExpiredAlert: {
      title: '产品已过期',
      subtitle:
        '{name}已无库存，需要从您的购物车中移除。我们可能还有其他存货，但当前价格可能不同。您想先查看一下，再决定是否重新加入购物车吗？',
    },
    promoCodeAndOrbiskPoints: undefined,
    errorFetchingBag: '同步您的购物车时出错。点按此处重试。',
    accordionTexts: {
      authenticity: {
        title: '真实性保证',
        content:
          '正品是我们业务的根本。我们售出的每件商品都由训练有素的专业鉴定团队检验，并且我们只从值得信赖的供应商处进货。',
      },
      inStock: {
        title: '库存，准备出货',
        content:
          '我们的商品均在自有仓库存放并完成鉴定，您无需等待第三方卖家发货。订单发货前需要1-3个工作日进行处理和核实。',
      },
      returns: {
        title: '接受退货',
        content: `所有符合条件的正价商品均可享受全球免费退货。最终销售商品会在商品页面上注明。[退货政策](${settings.BASE_DOTCOM_URL}/zh-cn/legal/delivery-and-returns)`,
      },
    },
    youMayAlsoLike: '你也许也喜欢',
    promoCodeError: undefined,
    enterPromoCode: '输入促销代码',
  }),
);
