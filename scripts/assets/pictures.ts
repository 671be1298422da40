import { accountIcons } from './icons/account.ts';
import { arrowIcons } from './icons/arrows.ts';
import { brandIcons } from './icons/brand.ts';
import { flagIcons } from './icons/flags.ts';
import { paymentIcons } from './icons/payment.ts';
import { shoppingIcons } from './icons/shopping.ts';
import { signIcons } from './icons/signs.ts';
import { tabIcons } from './icons/tabs.ts';
import { drawnImages } from './images/index.ts';
import type { Picture } from './picture.ts';

/** The names of the app's two picture tables, in their order. */
const iconNames = [
  'applePayLogo',
  'applePayPayment',
  'aliPayPayment',
  'androidBackArrow',
  'arrowDropdown',
  'blackAndroidDownArrow',
  'blackBackArrow',
  'bag',
  'blackSearch',
  'bookmark',
  'bookmarkFilled',
  'bootsplashLogo',
  'boxCheck',
  'canadaRegion',
  'cardAmex',
  'cardDc',
  'cardDiscover',
  'cardJcb',
  'cardMc',
  'cardVisa',
  'chinaRegion',
  'closeX',
  'closeXLoyalty',
  'cnShippingAccent',
  'creditCardPayment',
  'dollarBill',
  'dropdown',
  'emptyBox',
  'feedback',
  'filter',
  'fire',
  'grayAccount',
  'grayClearX',
  'grayDownArrow',
  'grayRightArrow',
  'greenCheckCircle',
  'heartEmpty',
  'heartFilled',
  'klarnaLogo',
  'klarnaPayment',
  'loadingSpinner',
  'locationMarker',
  'lockWithShield',
  'logo',
  'logoLarge',
  'minus',
  'notificationBellOutline',
  'orders',
  'paperAirplaneShare',
  'payPalLogo',
  'payPalPayment',
  'pencil',
  'plus',
  'redCheckMark',
  'refer',
  'rightArrowCircle',
  'seller',
  'mkPlaceholder',
  'sizeRuler',
  'sort',
  'tabNavAccount',
  'tabNavAccountFilled',
  'tabNavHome',
  'tabNavHomeFilled',
  'tabNavReleases',
  'tabNavSaved',
  'tabNavSavedFilled',
  'tabNavShoe',
  'tabNavShoeFilled',
  'track',
  'trending',
  'unionPayPayment',
  'usaRegion',
  'ukRegion',
  'whiteAndroidCheck',
  'whiteApplePayLogo',
  'whiteShoe',
  'authentic',
  'truck',
  'return',
  'loyalty',
  'star',
  'download',
  'whoopsError',
];

const imageNames = [
  'authLanding',
  'authPushNotifHero',
  'authAccountHero',
  'authTrackingHero',
  'authLocationHero',
  'forceUpdate',
  'bottomsGuide',
  'bottomsGuideCn',
  'cnHomeHero',
  'jordanCommonBanner',
  'nikeCommonBanner',
  'adidasCommonBanner',
  'topsGuide',
  'topsGuideCn',
  'carouselJordan',
  'carouselNike',
  'carouselPalace',
  'carouselSupreme',
  'carouselAdidasYeezy',
];

const drawnIcons = [
  ...accountIcons,
  ...arrowIcons,
  ...brandIcons,
  ...flagIcons,
  ...paymentIcons,
  ...shoppingIcons,
  ...signIcons,
  ...tabIcons,
];

const inOrder = (names: string[], pictures: Picture[]) =>
  names.map(name => {
    const picture = pictures.find(candidate => candidate.name === name);
    if (!picture) throw new Error(`No drawing for the picture ${name}`);
    return picture;
  });

export const icons = inOrder(iconNames, drawnIcons);
export const images = inOrder(imageNames, drawnImages);
