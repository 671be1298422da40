import { custom, image, value, type Component, type Say } from './components.ts';

const section = (type: string, texts: Record<string, string>, scene?: string): Component =>
  custom(type, {
    ...Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, value(text)])),
    ...(scene && { image: image(scene, texts['header'] ?? texts['title'] ?? '') }),
  });

/** `faqUrl` is a page of the shop's web site. */
export const loyaltyComponents = (say: Say, faqUrl: string): Component[] => [
  section(
    'loyalty-header-content',
    {
      header: 'Vantrel',
      subHeader: say('Shop more. Get more.', '多购多得。'),
      subHeaderLoggedIn: say('Good to see you,', '很高兴见到你，'),
      body: say(
        'Join for free and collect Orbisk Points with every order. Turn them into rewards, early access and a birthday treat.',
        '免费加入，每次购物均可累积 Orbisk 积分，兑换奖励、抢先购与生日礼遇。',
      ),
      bodyLoggedIn: say(
        'Your points are waiting. Spend them on your next pair or save up for something bigger.',
        '积分在等你。下一双鞋就用，或攒着换更大的惊喜。',
      ),
      ctaButtonText: say('JOIN NOW', '立即加入'),
    },
    'loyalty-header',
  ),
  section('loyalty-ways-to-earn-points', {
    header: say('Ways to Earn', '赚取积分'),
    body: say('Every step counts', '每一步都算数'),
    subBody: say(
      'Collect points when you shop, celebrate or simply say hello.',
      '购物、庆祝，或只是打个招呼，都能累积积分。',
    ),
  }),
  section('loyalty-how-to-redeem-rewards', {
    title: say('REWARDS', '奖励'),
    header: say('Points you can wear', '穿得上身的积分'),
  }),
  section('loyalty-vip-tiers-content', {
    header: say('VIP TIERS', 'VIP 等级'),
    body: say('The more you shop, the higher you climb', '购物越多，等级越高'),
  }),
  section('loyalty-faq', {
    title: say('Questions?', '有疑问？'),
    body: say('We have answers', '我们来解答'),
    webUrl: faqUrl,
  }),
  section(
    'loyalty-footer-content',
    {
      title: say('MEMBERS FIRST', '会员优先'),
      header: say('Your first 50 points are on us', '首50积分，我们送'),
      body: say('Create an account and start your collection today.', '立即注册，开启你的收藏。'),
      ctaButtonText: say('CREATE ACCOUNT', '创建账户'),
    },
    'loyalty-join',
  ),
  section(
    'loyalty-footer-feedback',
    {
      title: say('Tell Us What You Think', '告诉我们你的想法'),
      header: say('Help us get better', '助我们做得更好'),
      body: say(
        'What do you love about Vantrel, and what is missing?',
        '你喜欢 Vantrel 的哪些地方？还缺少什么？',
      ),
      ctaButtonText: say('GIVE FEEDBACK', '提交反馈'),
    },
    'loyalty-feedback',
  ),
];

export const loyaltyWelcomeComponents = (say: Say): Component[] => [
  section(
    'loyalty-welcome',
    {
      title: say('Welcome to Vantrel', '欢迎加入 Vantrel'),
      body: say(
        'You are in. Every order now earns Orbisk Points, and points turn into rewards. We have put the first ones in your account.',
        '你已成功加入。每笔订单都能赚取 Orbisk 积分，积分可兑换奖励。首批积分已存入你的账户。',
      ),
      ctaButtonTitle: say('LEARN MORE', '了解更多'),
      startShoppingButtonTitle: say('Start Shopping', '开始购物'),
    },
    'loyalty-welcome',
  ),
];
