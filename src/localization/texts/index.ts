/**
 * Every text table in one place, for screens that need several. No text is built before a screen reads it.
 * Anything but a screen imports the table's own file.
 */

// Onboarding and account forms
export { authLandingTexts } from './authLandingTexts';
export { authLocationTexts } from './authLocationTexts';
export { authPushNotifTexts } from './authPushNotifTexts';
export { authTrackingTexts } from './authTrackingTexts';
export { authAccountOptionsTexts } from './authAccountOptionsTexts';
export { loginModalTexts } from './loginModalTexts';
export { createAccountTexts } from './createAccountTexts';

// Account tab and orders
export { accountScreenTexts } from './accountScreenTexts';
export { accountScreenRowTexts } from './accountScreenRowTexts';
export { accountScreenHeadingTexts } from './accountScreenHeadingTexts';
export { myOrdersTexts } from './myOrdersTexts';
export { loginExpiredModalTexts } from './loginExpiredModalTexts';
export { localeTexts } from './localeTexts';
export { localeSelectionScreenTexts } from './localeSelectionScreenTexts';

// Browsing and search
export { filterTexts } from './filterTexts';
export { sortTexts } from './sortTexts';
export { searchTexts } from './searchTexts';
export { searchSortFilterTexts } from './searchSortFilterTexts';
export { searchBannerTexts } from './searchBannerTexts';
export { savedSearchesTexts } from './savedSearchesTexts';
export { editSavedSearchTexts } from './editSavedSearchTexts';
export { abTestsTexts } from './abTestsTexts';

// Products
export { shopPDPTexts } from './shopPDPTexts';
export { sizeGuideTexts } from './sizeGuideTexts';
export { shareShoeTexts } from './shareShoeTexts';
export { curatedSelectionsTexts } from './curatedSelectionsTexts';

// Bag and wishlist
export { cartTexts } from './cartTexts';
export { wishlistTexts } from './wishlistTexts';

// Checkout
export { addressBookModalTexts } from './addressBookModalTexts';
export { addressErrorTexts } from './addressErrorTexts';
export { allCnTexts, cnCheckoutFormTexts } from './cnCheckoutFormTexts';
export { domesticCheckoutFormTexts } from './domesticCheckoutFormTexts';
export { saveAddressModalTexts } from './saveAddressModalTexts';
export { shippingOptionsTexts } from './shippingOptionsTexts';
export { reviewOrderTexts } from './reviewOrderTexts';
export { orderConfirmationTexts } from './orderConfirmationTexts';
export { cnReviewOrderTexts } from './cnReviewOrderTexts';
export { cnPrivacyTACModalTexts } from './cnPrivacyTACModalTexts';

// Shared
export { buttonTexts } from './buttonTexts';
export { commonTexts } from './commonTexts';
export { errorTexts } from './errorTexts';
export { homeTabTexts } from './homeTabTexts';
export { codePushTexts } from './codePushTexts';

// What the tables stand on
export { getCNPrivacyTOCLink, getWebViewByKeyword } from '../webPages';
export { cnLanguageCodes, reduceTextObj } from '../textTable';
