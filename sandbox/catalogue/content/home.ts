import {
  custom,
  date,
  image,
  link,
  list,
  reference,
  set,
  value,
  type Component,
  type Say,
} from './components.ts';

const DAY = 24 * 60 * 60 * 1000;

/** The sale always ends on Sunday night, also when it is Sunday. */
const endOfWeek = (now: Date): Date => {
  const midnight = Date.UTC(now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate());
  return new Date(midnight + ((7 - now.getUTCDay()) % 7) * DAY + DAY);
};

const slide = (scene: string, text: string, alt: string, url: string, button: string): Component =>
  custom('heroCarouselSlide', {
    textOnImage: value(text),
    image: image(scene, alt),
    callToAction: link(url, button),
  });

const productSet = (setId: number, title = ''): Component =>
  custom('mobileProductSet', { set: set(setId), canViewMore: value(true), title: value(title) });

const promo = (scene: string, eyebrow: string, headline: string, url: string): Component =>
  custom('mobilePromoBlock', {
    eyebrow: value(eyebrow),
    headline: value(headline),
    image: image(scene, headline),
    url: link(url),
  });

export const homeComponents = (say: Say, now: Date): Component[] => [
  custom('mobileAnnouncementWithCountdown', {
    announcementText: value(say('Up to 50% off ends in', '低至五折 倒计时')),
    productSet: custom('productSet', { set: set(200102), title: value(say('Sale', '限时优惠')) }),
    startDateTime: date(new Date(now.getTime() - 7 * DAY)),
    endDateTime: date(endOfWeek(now)),
  }),
  custom('heroCarousel', {
    slides: list(
      slide(
        'hero-court',
        say('Court season', '球场季'),
        say('Green and white court shoes', '绿白配色球场鞋'),
        '/curated-selections/court-season',
        say('See the collection', '查看系列'),
      ),
      slide(
        'hero-runner',
        say('Made to run', '跑起来'),
        say('A runner at full tilt', '飞驰的跑鞋'),
        '/sets/made-to-run',
        say('Shop runners', '选购跑鞋'),
      ),
      slide(
        'hero-layers',
        say('Layer up', '叠穿之道'),
        say('A hoodie beside a puffer jacket', '连帽衫与羽绒服'),
        '/sets/layer-up',
        say('Find your layer', '挑选外套'),
      ),
      slide(
        'hero-slides',
        say('Slide season', '拖鞋季'),
        say('Slides in summer colors', '夏日配色拖鞋'),
        '/sets/slide-season',
        say('Step in', '立即选购'),
      ),
    ),
  }),
  productSet(199909, say('New Arrivals', '新品上架')),
  promo(
    'promo-new',
    say('Just landed', '新品到店'),
    say('Sky blue, solid ground', '天蓝配色，脚踏实地'),
    '/shopping/jordan-shoes-air-jordan-4',
  ),
  custom('mobileRecentlyViewed', { title: value(say('Pick up where you left off', '继续浏览')) }),
  productSet(200101, say('Best Sellers', '热卖榜单')),
  promo(
    'promo-streetwear',
    say('Streetwear', '街头服饰'),
    say('Three pieces, one outfit', '三件单品，一身搭配'),
    '/shopping/streetwear',
  ),
  custom('mobileReferAFriendBanner', {
    titleText: value(say('Money off your next order', '下一单立减')),
    bodyText: value(say('Invite a friend and you both save.', '邀请好友，双方均享优惠。')),
    image: image('refer-a-friend', say('A tote bag to share', '分享礼袋'), [300]),
    sourceInApp: custom('source', {}, { displayOptions: { source: 'app-home' } }),
  }),
  productSet(200103, say('Good shoes for less', '好鞋不贵')),
  promo(
    'promo-one-color',
    say('One color', '单色主义'),
    say('Head to toe, tone on tone', '从头到脚，同色搭配'),
    '/sets/one-color',
  ),
  custom('mobileAnnouncement', {
    announcementText: value(say('New in: Mirelka hoodies', '新到：Mirelka 卫衣')),
    productCategory: custom('productCategory', {
      categoryById: reference({ id: 139620, name: say('Hoodies and Sweats', '卫衣') }),
    }),
  }),
  productSet(200104, say('Mirelka Essentials', 'Mirelka 基础款')),
  promo(
    'promo-journal',
    say('Journal', '专题'),
    say('How we check every single pair', '每一双鞋的鉴定之路'),
    say('/en-us/authenticity', '/zh-cn/authenticity'),
  ),
  custom('dyCampaign', { selector: value('Homepage Recommendations'), type: value('HOMEPAGE') }),
  productSet(200109, say('Finishing Touches', '点睛配饰')),
];
