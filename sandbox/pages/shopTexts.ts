interface Article {
  title: string;
  /** Paragraphs; one that begins with "# " is a heading. */
  text: string[];
}

type Bilingual = { en: Article; zh: Article };

/** The pages of the shop's web site that only say something, by their path. */
export const ARTICLES: Record<string, Bilingual> = {
  'contact-us': {
    en: {
      title: 'Contact us',
      text: [
        'Questions about an order, a size or a return? We answer every day from 9 am to 9 pm, New York time.',
        '# E-mail',
        'support@mirelka.example. Please name your order number if you have one.',
        '# Phone',
        '+1 555 0100',
      ],
    },
    zh: {
      title: '联系我们',
      text: [
        '对订单、尺码或退货有疑问？我们每天纽约时间上午9点至晚上9点为您解答。',
        '# 电子邮件',
        'support@mirelka.example。如有订单号，请一并注明。',
        '# 电话',
        '+1 555 0100',
      ],
    },
  },
  'about-us': {
    en: {
      title: 'About us',
      text: [
        'Mirelka began with one shelf of sneakers that nobody else had. It is still the same idea: pairs and pieces ' +
          'worth looking for, from makers we know, in sizes that are really there.',
        'Today we ship to the United States, Canada, the United Kingdom and China.',
      ],
    },
    zh: {
      title: '关于我们',
      text: [
        'Mirelka始于一架别处买不到的球鞋。初心至今未变：来自我们熟悉的品牌、值得寻找的鞋款与单品，尺码真实有货。',
        '如今我们的商品送达美国、加拿大、英国和中国。',
      ],
    },
  },
  authenticity: {
    en: {
      title: 'Authenticity',
      text: [
        'Every pair is checked by hand before it is offered: stitching, weight, smell, label, box. What fails one ' +
          'check is not sold.',
        'Should you ever doubt a piece, send it to us. We check it again and pay it back in full if we were wrong.',
      ],
    },
    zh: {
      title: '真伪保证',
      text: [
        '每双鞋上架前都经人工查验：走线、重量、气味、标签和鞋盒。任何一项不合格，我们绝不出售。',
        '如您对商品存有疑虑，请寄回给我们复检。若是我们的失误，我们将全额退款。',
      ],
    },
  },
  'legal/delivery-and-returns': {
    en: {
      title: 'Delivery and returns',
      text: [
        '# Delivery',
        'Economy takes two to seven days, Express one to three. You choose at checkout and see the price before you pay.',
        '# Returns',
        'Unworn pieces can come back within 14 days of delivery, in their box and with their labels. Pieces marked ' +
          '"Final Sale" stay with you.',
        'The money returns to the card or account that you paid with, within five days of our check.',
      ],
    },
    zh: {
      title: '配送与退货',
      text: [
        '# 配送',
        '经济配送需两至七天，快速配送需一至三天。您可在结账时选择，并在付款前看到运费。',
        '# 退货',
        '未穿着的商品可在签收后14天内连同原盒和标签退回。标有“最终销售”的商品不支持退货。',
        '我们查验后五天内，款项将原路退回。',
      ],
    },
  },
  'legal/terms-and-conditions': {
    en: {
      title: 'Terms and conditions',
      text: [
        '# Your order',
        'An order is an offer to buy. It becomes a contract when we confirm that the payment went through.',
        '# Prices',
        'Prices are shown in the money of your region. Sales tax, where there is one, is added at checkout.',
        '# Promo codes and points',
        'A code counts for one order and cannot be paid out. Points stay on the account that earned them.',
      ],
    },
    zh: {
      title: '使用条款和条件',
      text: [
        '# 您的订单',
        '订单为购买要约。当我们确认付款成功后，合同即告成立。',
        '# 价格',
        '价格以您所在地区的货币显示。如适用销售税，将在结账时加收。',
        '# 优惠码与积分',
        '每个优惠码限用于一个订单，不可兑换现金。积分归获得积分的账户所有。',
      ],
    },
  },
  'legal/privacy-and-cookies-policy': {
    en: {
      title: 'Privacy policy',
      text: [
        '# What we keep',
        'Your name, your addresses and your orders, so that we can deliver them. Card numbers stay with the payment ' +
          'provider; we see the last four digits.',
        '# What we measure',
        'Which pages are opened and where they are slow. You can say no to this in the settings of your phone.',
        '# What you can ask for',
        'A copy of your data, a correction or the deletion of your account, at any time.',
      ],
    },
    zh: {
      title: '隐私政策',
      text: [
        '# 我们保存的信息',
        '您的姓名、地址和订单，以便为您配送。卡号由支付服务商保管，我们仅能看到最后四位。',
        '# 我们统计的信息',
        '哪些页面被打开，以及哪里加载缓慢。您可以在手机设置中拒绝。',
        '# 您的权利',
        '您可随时索取数据副本、要求更正或删除账户。',
      ],
    },
  },
  'legal/accessibility': {
    en: {
      title: 'Accessibility',
      text: [
        'Everybody should be able to shop here. Our pages can be read aloud, used with a keyboard and enlarged to ' +
          'twice their size.',
        'If something stands in your way, tell us at support@mirelka.example and we will mend it.',
      ],
    },
    zh: {
      title: '无障碍访问',
      text: [
        '每个人都应能在此购物。我们的页面支持朗读、键盘操作，并可放大至两倍。',
        '如果遇到障碍，请发送邮件至support@mirelka.example，我们会尽快改进。',
      ],
    },
  },
  'legal/faqs': {
    en: {
      title: 'FAQs',
      text: [
        '# When do I get my points?',
        'As soon as an order is paid: one Orbisk Point for every dollar.',
        '# How do I use a reward?',
        'Redeem points on the loyalty page or at checkout. You get a promo code for one order.',
        '# Can I change an order?',
        'Write to us as soon as you can. Once a parcel is on its way, only a return helps.',
      ],
    },
    zh: {
      title: 'FAQs',
      text: [
        '# 积分何时到账？',
        '订单付款后立即到账：每消费一美元获得一个Orbisk积分。',
        '# 如何使用奖励？',
        '在会员页面或结账时兑换积分，您将获得一个可用于一次订单的优惠码。',
        '# 可以修改订单吗？',
        '请尽快联系我们。包裹寄出后，只能办理退货。',
      ],
    },
  },
  share: {
    en: {
      title: 'Refer a friend',
      text: [
        'Your friend saves on the first order, and you save as much on your next one.',
        'Send your friend a link to a product from the app: the share button is on every product page.',
      ],
    },
    zh: {
      title: '介绍个朋友',
      text: [
        '您的朋友首单立减，您的下一单也享同样优惠。',
        '在应用中将商品链接发送给朋友：每个商品页面都有分享按钮。',
      ],
    },
  },
  sell: {
    en: {
      title: 'Become a seller',
      text: [
        'Do you have unworn pairs in their boxes? We sell them for you, check them, pack them and ship them.',
        'Write to sellers@mirelka.example with photos, sizes and the price that you have in mind.',
      ],
    },
    zh: {
      title: '成为卖家',
      text: [
        '您有未穿过的原盒球鞋吗？我们代您出售、查验、包装和寄送。',
        '请将照片、尺码和期望价格发送至sellers@mirelka.example。',
      ],
    },
  },
  instagram: {
    en: {
      title: '@mirelka',
      text: ['Pairs of the day, visits to makers and what our team wears.', 'Thank you for following us.'],
    },
    zh: { title: '@mirelka', text: ['每日球鞋、品牌探访和团队穿搭。', '感谢您的关注。'] },
  },
  'payment-webview-cancel': {
    en: { title: 'Payment cancelled', text: ['Nothing was charged. You can choose another way to pay.'] },
    zh: { title: '付款已取消', text: ['未产生任何扣款。您可以选择其他付款方式。'] },
  },
};
