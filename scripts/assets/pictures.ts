import { accountIcons } from './icons/account.ts';
import { arrowIcons } from './icons/arrows.ts';
import { brandIcons } from './icons/brand.ts';
import { flagIcons } from './icons/flags.ts';
import { paymentIcons } from './icons/payment.ts';
import { shoppingIcons } from './icons/shopping.ts';
import { signIcons } from './icons/signs.ts';
import { tabIcons } from './icons/tabs.ts';
import type { Picture } from './picture.ts';

export { images } from './images/index.ts';

/** The order of the icon table. */
const iconNames = [
  'applePayLogo', 'applePayPayment', 'aliPayPayment', 'androidBackArrow', 'arrowDropdown',
  'blackAndroidDownArrow', 'blackBackArrow', 'bag', 'blackSearch', 'bookmark', 'bookmarkFilled',
  'bootsplashLogo', 'boxCheck', 'canadaRegion', 'cardAmex', 'cardDc', 'cardDiscover', 'cardJcb',
  'cardMc', 'cardVisa', 'chinaRegion', 'closeX', 'closeXLoyalty', 'cnShippingAccent',
  'creditCardPayment', 'dollarBill', 'dropdown', 'emptyBox', 'feedback', 'filter', 'fire',
  'grayAccount', 'grayClearX', 'grayDownArrow', 'grayRightArrow', 'greenCheckCircle', 'heartEmpty',
  'heartFilled', 'klarnaLogo', 'klarnaPayment', 'loadingSpinner', 'locationMarker', 'lockWithShield',
  'logo', 'logoLarge', 'minus', 'notificationBellOutline', 'orders', 'paperAirplaneShare', 'payPalLogo',
  'payPalPayment', 'pencil', 'plus', 'redCheckMark', 'refer', 'rightArrowCircle', 'seller',
  'mkPlaceholder', 'sizeRuler', 'sort', 'tabNavAccount', 'tabNavAccountFilled', 'tabNavHome',
  'tabNavHomeFilled', 'tabNavReleases', 'tabNavSaved', 'tabNavSavedFilled', 'tabNavShoe',
  'tabNavShoeFilled', 'track', 'trending', 'unionPayPayment', 'usaRegion', 'ukRegion',
  'whiteAndroidCheck', 'whiteApplePayLogo', 'whiteShoe', 'authentic', 'truck', 'return', 'loyalty',
  'download', 'whoopsError',
];

const drawn = [
  ...accountIcons,
  ...arrowIcons,
  ...brandIcons,
  ...flagIcons,
  ...paymentIcons,
  ...shoppingIcons,
  ...signIcons,
  ...tabIcons,
];

export const icons: Picture[] = iconNames.map(name => {
  const picture = drawn.find(candidate => candidate.name === name);
  if (!picture) throw new Error(`No drawing for the icon ${name}`);
  return picture;
});
