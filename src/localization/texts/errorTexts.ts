import { createTextTable } from '../textTable';

export const errorTexts = createTextTable(
  () => ({
    configTitle: 'Sorry, something went wrong.',
    restart: 'Restart',
    refresh: 'Refresh',
    networkError: 'When your internet connection is back, the screen will automatically refresh.',
    shopUnreachable: "We couldn't reach the shop. Please check your connection and try again.",
    emailTaken: 'An account with this email address already exists.',
    emailDoesntExist: 'No account associated with',
    passwordMismatch: 'Passwords do not match',
    incorrectPassword: 'Incorrect password',
    paypalErrorTitle: 'Something Went Wrong',
    paypalErrorBody:
      'There was an error processing your PayPal information. Please try again or choose an alternative form of payment.',
    continueCheckout: 'Continue Checkout',
    cartEmptyBody: 'Looks like your cart is empty. Keep shopping and find something else that you love!',
    continueShopping: 'Continue Shopping',
    noDuplicateItems: 'Item already exists in cart.',
    noItemsFound: "Sorry, we couldn't find anything for ",
    seeMoreProducts: 'Adjust your search to see more products.',
    genericAPIError: 'Something went wrong. Please try again.',
    genericLoginError: 'An error occurred',
    addToCartErr: 'Could not add to cart. Please try again.',
    pdpServerError:
      "Sorry, we couldn't get the sizes available for this product. Please tap the 'Retry' button below.",
    outOfStock: "Sorry, we're currently out of stock.",
    poBoxError: 'Unfortunately, we cannot ship to PO Box addresses. Please enter another address.',
    cartInvalid: {
      title: 'Invalid Cart',
      subtitle:
        'Looks like we ran out of stock of some items. Remove them to continue the checkout process with the rest of your cart.',
    },
    orderIdAlreadySubmitted: {
      title: 'Order Already Submitted',
      body: 'An order for your cart has already been placed. Please contact support, referencing order number',
    },
    cannotParseGeo: {
      title: 'Something Went Wrong',
      body: 'We could not parse the address you tapped. Please try again.',
    },
    invalidShippingMethod: {
      title: 'Invalid Shipping Method',
      body: "The shipping method you've chosen is no longer available. Please go back and choose a different option.",
    },
    invalidCreditCard: {
      title: 'Invalid Credit Card',
      body: 'Credit card verification failed. Please review your credit card and billing address entries and try again.',
    },
    cannotTrackOrder: {
      title: 'Cannot Track Order',
      body: 'Please visit our website or contact support for assistance, referencing order #',
    },
    cannotGetFormData: {
      title: 'Something went wrong',
      body: "We're having trouble accessing some of the info you've entered. Please try again.",
    },
    maximumAddresses: {
      title: 'Address Quota Reached',
      body: "You've reached the maximum number of addresses associated with the email entered for this order. Please change your email or contact customer support.",
    },
    transactionDeclined: {
      title: 'Transaction Declined',
      body: 'Please try another payment method or contacting your issuing bank.',
    },
    noResults: 'No Results Found',
    enterValidEmail: 'Please enter a valid email.',
    promosCannotBeRemoved: 'Promotion cannot be removed. Please try again or empty your cart proceed.',
    cantCalcTax: 'Tax could not be calculated.',
    cantLoadItems: 'Items cannot be loaded',
    jsException: 'Our engineers have been alerted and are working hard to resolve the issue!',
    cannotMakeApplePay: 'Apple Pay Cannot be Launched',
    cannotProcessApplePay: 'Apple Pay Cannot be Processed',
    cartIdProcessed: {
      title: 'Cart Already Processed',
      body: 'An email confirmation will be, or should have already been, sent. For further questions, please contact support.',
    },
    wishlistMaxReached: {
      title: 'Favorites Limit Reached',
      subtitle: 'You can only add 100 products to Favorites. Please remove some and try again!',
    },
    wishlistGenericError: {
      title: 'Whoops!',
      subtitle: "Your Favorites couldn't be reached. Please try again!",
    },
    stillBootingUp:
      'Loading your app experience is taking a bit longer than expected. Take a coffee break while we finish getting the latest products from our catalog!',
    errorBootingUp:
      "It looks like we're having some issues updating our catalog. Please tap below to try again, or restart the app.",
    orderNumberNotFound: 'Order number not found.',
  }),
  () => ({
    configTitle: '哎呀!网络连接不佳, 请稍等片刻',
    restart: '重新启动',
    refresh: '刷新',
    networkError: '不要让你的单品和别人跑了 有网络连接后将自动刷新',
    shopUnreachable: '无法连接到商店。请检查您的网络连接，然后重试。',
    emailTaken: '该电子邮件地址已有帐户。',
    emailDoesntExist: '没有与此邮箱关联的帐户',
    passwordMismatch: '密码不匹配',
    incorrectPassword: '密码错误',
    paypalErrorTitle: '出了点问题',
    paypalErrorBody: '处理您的PayPal信息时出错。请重试或选择其他付款方式。',
    continueCheckout: '继续结帐',
    cartEmptyBody: '您的购物车是空的。继续逛逛，发现更多您喜欢的商品！',
    continueShopping: '继续购物',
    noDuplicateItems: '该商品已在购物车中。',
    noItemsFound: '抱歉，我们找不到相关商品：',
    seeMoreProducts: '调整搜索条件以查看更多商品。',
    genericAPIError: '有些不对劲。 请再试一次。',
    genericLoginError: '发生错误',
    addToCartErr: '无法加入购物车。请重试。',
    pdpServerError: '抱歉，我们无法获取此商品的可选尺码。请点按下面的“重试”按钮。',
    outOfStock: '抱歉，此商品目前缺货。',
    poBoxError: '很遗憾，我们无法将其投递到邮政信箱地址。 请输入其他地址。',
    cartInvalid: {
      title: '购物车无效',
      subtitle: '部分商品已售罄。请将其移除，以便继续为购物车中的其他商品结帐。',
    },
    orderIdAlreadySubmitted: {
      title: '订单已提交',
      body: '您购物车中的商品已下单。请联系客服，并提供订单号',
    },
    cannotParseGeo: {
      title: '出了点问题',
      body: '我们无法识别您点按的地址。请重试。',
    },
    invalidShippingMethod: {
      title: '运送方式无效',
      body: '您选择的运送方式已不可用。请返回并选择其他方式。',
    },
    invalidCreditCard: {
      title: '信用卡无效',
      body: '信用卡验证失败。请检查您的信用卡和账单地址信息，然后重试。',
    },
    cannotTrackOrder: {
      title: '无法跟踪订单',
      body: '请访问我们的网站或联系客服寻求帮助，并提供订单号 #',
    },
    cannotGetFormData: {
      title: '出了点问题',
      body: '我们无法读取您输入的部分信息。请重试。',
    },
    maximumAddresses: {
      title: '地址数量已达上限',
      body: '此订单所填电子邮件关联的地址数量已达上限。请更换电子邮件或联系客服。',
    },
    transactionDeclined: {
      title: '交易被拒绝',
      body: '请尝试其他付款方式，或联系您的发卡银行。',
    },
    noResults: '未找到结果',
    enterValidEmail: '请输入有效的电子邮件地址。',
    promosCannotBeRemoved: '无法移除促销优惠。请重试，或清空购物车后继续。',
    cantCalcTax: '无法计算税费。',
    cantLoadItems: '无法加载商品',
    jsException: '我们的工程师已收到通知，正在努力解决问题！',
    cannotMakeApplePay: 'Apple Pay无法启动',
    cannotProcessApplePay: '无法处理Apple Pay付款',
    cartIdProcessed: {
      title: '购物车已处理',
      body: '确认邮件已经或即将发送给您。如有其他问题，请联系客服。',
    },
    wishlistMaxReached: {
      title: '达到愿望清单限制',
      subtitle: '您只能将100个产品添加到心愿单。 请删除一些，然后重试！',
    },
    wishlistGenericError: {
      title: '哎呀！',
      subtitle: '无法打开您的收藏夹。请重试！',
    },
    stillBootingUp: '应用加载时间比预期稍长。我们正在获取最新的商品目录，请先休息片刻！',
    errorBootingUp: '更新商品目录时似乎遇到了问题。请点按下方重试，或重新启动应用。',
    orderNumberNotFound: '找不到订单号。',
  }),
);
