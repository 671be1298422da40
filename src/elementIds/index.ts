import { sortObjAndJoin } from '@/utils/objects';
import { TestID } from './TestID';

export { TestID };
export type { TestIDTable } from './TestID';

export const onboarding = TestID({
  prefix: 'onboarding',
  LANDING_IMG: 'landing-image',
  LANDING_BTN: 'landing-btn',
  LANDING_SCREEN_NUM: 'landing-screen-num',
  PN_CARD: 'pn-card',
  LOCATION_CARD: 'location-card',
  TRACKING_CARD: 'tracking-card',
  ACCOUNT_CARD: 'account-options-card',
});

export const homeScreen = TestID({
  prefix: 'home-screen',
  CONTAINER: 'container',
  SECTION_LIST: 'section-list',
});

export const saveAddressModal = TestID({
  prefix: 'save-address-modal',
  CONTAINER: 'container',
  SAVE_BTN: 'save-btn',
  DONT_SAVE_BTN: 'dont-save-btn',
});

export const shopItemThumb = TestID({
  prefix: 'shop-item',
  BESTSELLERS: 'bestsellers',
  DISCOVER: 'discover',
  MIRELKA_PICKS: 'mirelka-picks',
  HIDDEN_GEMS: 'hidden-gems',
  PLP: 'plp',
});

export const pdpScreen = TestID({
  prefix: 'pdp',
  ADD_TO_CART_BTN: 'add-to-cart-btn',
  GET_NOTIFIED: 'get-notified',
  APPLE_PAY_BUTTON: 'apple-pay-button',
  BAG: 'cart-bag',
  CART_TEXT: 'cart-text',
});

export const cartScreen = TestID({
  prefix: 'cart',
  CHECKOUT_BTN: 'checkout-btn',
  TEXT: (place: string) => `text-${place}`,
  BTN: (place: string) => `btn-${place}`,
});

export const loginModal = TestID({
  prefix: 'login-modal',
  SCROLL: 'scroll-view',
  GUEST_CONTINUE_BTN: 'guest-continue-btn',
  EMAIL_INPUT_BTN: 'registered-email-input-btn',
  PASSWORD_INPUT_BTN: 'registered-password-input-btn',
  EMAIL_INPUT: 'registered-email-input',
  PASSWORD_INPUT: 'registered-password-input',
  LOGIN_BTN: 'login-btn',
});

type FormType = 'Shipping' | 'Billing';

export const domesticCheckoutForm = TestID({
  prefix: 'domestic-checkout-form',
  CONTAINER: 'container',
  BUTTON: (formType: FormType) => `${formType.toLowerCase()}-button`,
  INPUT_EL: (input: { formType: FormType; elementType: 'input' | 'button'; stateKey: string }) =>
    sortObjAndJoin(input),
  FLATLIST: (formType: FormType) => `flatlist-${formType.toLowerCase()}`,
  KEYBOARD_SCROLL_VIEW: (formType: FormType) => `keyboard-avoiding-scroll-view-${formType.toLowerCase()}`,
  SAVED_ADDRESSES_BTN: 'saved-addresses-btn',
});

export const selectSize = TestID({
  prefix: 'select-size',
  TEXT: 'text',
  BTN: 'btn',
  LIST_ITEM: (index: number) => `list-item-${index}`,
});

export const autofillModal = TestID({
  prefix: 'autofill-modal',
  INPUT: 'input',
  INPUT_BTN: 'input-btn',
  NO_RESULTS_TEXT: 'no-results-text',
  ELEMENT: ({ index }: { index: number }) => `element-${index}`,
});

export const shippingOptionsScreen = TestID({
  prefix: 'shipping-options-screen',
  CONTAINER: 'container',
  OPTION_ITEM: (index: number) => `option-item-${index}`,
  CONTINUE_BTN: 'continue-btn',
});

export const paymentOptionModal = TestID({
  prefix: 'payment-option-modal',
  CONTAINER: 'container',
  OPTION: (key: string) => `option-${key}`,
  creditCardSubmitBtn: 'credit-card-submit-btn',
});

export const reviewOrderScreen = TestID({
  prefix: 'review-order-screen',
  CONTAINER: 'container',
  PLACE_ORDER_BTN: 'place-order-btn',
  termsAndConditionCheck: 'terms-and-condition-check',
});

export const orderConfirmationScreen = TestID({
  prefix: 'order-confirmation-screen',
  CONTAINER: 'container',
});

export const productTile = TestID({
  prefix: 'product-tile',
  PRODUCT_ID: (productId: string | number) => `productId-${productId}`,
  withinScroller: ({ scrollerTestID, productIndex }: { scrollerTestID: string; productIndex: number }) =>
    `${scrollerTestID}-${productIndex}`,
  withIndex: (index: number) => String(index),
});

export const productSetSideScroller = TestID({
  prefix: 'product-set-side-scroller',
  scroller: (position: number) => String(position),
  scrollerHeader: (title: string) => title,
});

export const iconsAndImages = TestID({
  prefix: 'icons-and-images',
  byImage: (image: string) => image,
  CONTAINER: 'container',
  SECTION_LIST: 'section-list',
});

export const search = TestID({
  prefix: 'search',
  input: 'input',
});
