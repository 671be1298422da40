const LONGEST_TEXT = 32;

/** The analytics service takes names of letters, digits and "_" only. */
export const cleanupEventNameForFirebase = (text: string): string =>
  text
    .replace(/\s/g, '_')
    .replace(/[^a-z0-9_]/gi, '')
    .slice(0, LONGEST_TEXT);

/** Values follow the rule of the names; numbers stay numbers. */
export const cleanupEventParamForFirebase = (value: string | number = ''): string | number =>
  typeof value === 'number' ? value : cleanupEventNameForFirebase(value);

/** Converts the readable names of the tables into names that the service accepts. */
const clean = <Key extends string>(names: Record<Key, string>) =>
  Object.fromEntries(
    Object.entries<string>(names).map(([key, name]) => [key, cleanupEventNameForFirebase(name)]),
  ) as Record<Key, string>;

/** Features give the values of an event under the keys of `params`. */
const event = <Param extends string>(eventName: string, params: Record<Param, string>) => ({
  eventName: cleanupEventNameForFirebase(eventName),
  params: clean(params),
});

/** Events without parameters. */
export const eventNames = clean({
  tapSuggestedAddress: 'Tap Suggested Address',
  recentlyViewedListingTap: 'Recently Viewed Listing Tap',
  cartCleared: 'Cart Cleared',
  rateAppInteraction: 'Rate App Interaction',
  rateAppTap: 'Rate The App Tap',
  postCheckoutRating: 'Post Checkout Rating Prompt',
  openAppStoreSuccess: 'Open Native App Store Success',
  openAppStoreError: 'Open Native App Store Error',
  appLoaded: 'App Loaded',
  getNotifiedTap: 'Get Notified Tap',
  appFocused: 'App Focused',
  newsletterSignUp: 'Newsletter Sign Up',
  loyaltyWelcomeLearnMore: 'Loyalty Welcome Learn More',
  loyaltyWelcomeStartShopping: 'Loyalty Welcome Start Shopping',
  loyaltyWelcomeClose: 'Loyalty Welcome Close',
  loyaltyJoinVantrelHeader: 'Loyalty Join Vantrel Header',
  loyaltySignIn: 'Loyalty SignIn',
  loyaltyFAQ: 'Loyalty FAQ',
  loyaltyJoinVantrelFooter: 'Loyalty Join Vantrel Footer',
  loyaltyRewardsHistory: 'Loyalty Rewards History',
  loyaltyShopNow: 'Loyalty Shop Now',
  loyaltyInstagramFollow: 'Loyalty Instagram Follow',
  loyaltyPushSignup: 'Loyalty Push Signup',
  loyaltyLeaveFeedback: 'Loyalty Leave Feedback',
  loyaltyBirthdayEnter: 'Loyalty Birthday Enter',
  loyaltyBirthdaySave: 'Loyalty Birthday Save',
  loyaltyNewsletterTerms: 'Loyalty Newsletter Terms',
  loyaltyNewsletterPrivacy: 'Loyalty Newsletter PrivacyPolicy',
  loyaltyNewsletterSignUp: 'Loyalty Newsletter SignUp',
  loyaltyCouponCopy: 'Loyalty Coupon Copy',
  loyaltySubmitFeedback: 'Loyalty Submit Feedback',
  forceUpdateButtonPress: 'Force Update Button Press',
  invoiceDownloadTap: 'Invoice Download Tap',
  orderDetailsInvoiceTap: 'Order Details Invoice Tap',
  invoicePdfLoaded: 'Invoice PDF Loaded',
  changeRegionCheckout: 'Change Region Checkout',
  shippingAutoPopulate: 'Shipping Auto Populate',
  addressLookupModal: 'Address Lookup Modal',
  shippingAddressPrepopulated: 'Shipping Address Prepopulated',
  deliveryMethodPrepopulated: 'Delivery Method Prepopulated',
  paymentDetailsPrepopulated: 'Payment Details Prepopulated',
  viewBagTap: 'View Bag Tap',
  promoCodeTap: 'Promo Code Tap',
  shippingAddressTap: 'Shipping Address Tap',
  deliveryMethodTap: 'Delivery Method Tap',
  paymentDetailsTap: 'Payment Details Tap',
  shippingAddressConfirm: 'Shipping Address Confirm',
  newBillingAddressConfirm: 'New Billing Address Confirm',
  paymentDetailConfirm: 'Payment Detail Confirm',
  removeSavedCard: 'Remove Saved Card',
  addNewCardTap: 'Add New Card Tap',
  createAccountTap: 'Create Account Tap',
  viewOrderHistoryTap: 'View Order History Tap',
});

const bag = {
  subTotal: 'Sub Total',
  discount: 'Discount',
  allItemIds: 'All Item Ids',
  allItemProductIds: 'All Item Product Ids',
};

const savedSearch = { searchTerm: 'Search Term', filterArray: 'Filter Array', sortOptions: 'Sort Option' };

/** Events that say more, with the parameters in the order in which they are sent: one line each, however long. */
// prettier-ignore
export const eventsWithParams = {
  suggestedSearchTap: event('Suggested Search Tap', { currentScreen: 'Current Screen', searchTitle: 'Search Title', searchTerm: 'Search Term' }),
  wishlistTap: event('Wishlist Tap', { addOrDelete: 'Add or Delete', productId: 'Product ID', screenContext: 'Screen Context' }),
  cartIconTap: event('Cart Icon Tap', { currentScreen: 'Current Screen', subTotal: 'Sub Total', discount: 'Discount' }),
  rateAppInteraction: event('Rate App Interaction', { wouldRecommend: 'Would Recommend', wouldGiveFeedback: 'Would Give Feedback' }),
  accountRowTap: event('Account Row Tap', { rowName: 'Row Name', url: 'URL', currentRegion: 'Current Region', language: 'Language' }),
  feedbackSent: event('Feedback Sent', { ratingFlow: 'Rating Flow', email: 'From Email', subject: 'Subject', message: 'Message', loggedIn: 'Logged In' }),
  viewCart: event('View Cart', { ...bag, cartId: 'Cart Id' }),
  attemptAlipayCheckout: event('Attempt Alipay Checkout', { orderNumber: 'Order Number' }),
  attemptUnionpayCheckout: event('Attempt UnionPay Checkout', { orderNumber: 'Order Number' }),
  homeCarouselTap: event('Home Carousel Tap', { carouselTitle: 'Carousel Title' }),
  homepageModuleTap: event('Homepage Module Tap', { title: 'Title' }),
  searchInputQuery: event('Search Input Query', { currentScreen: 'Current Screen', searchTerm: 'Search Term' }),
  searchListItemTap: event('Search List Item Tap', { currentScreen: 'Current Screen', itemTitle: 'Item Title' }),
  createNotifyMeAlert: event('Create Notify Me Alert', { productId: 'Product Id', size: 'Size', name: 'Product Name' }),
  selectSize: event('Select Size', { number: 'Number', price: 'Price', strikethrough_Price: 'Strikethrough Price', size: 'Size', in_stock: 'In Stock' }),
  shopBannerTap: event('Shop Banner Tap', { title: 'Title' }),
  shopCategoryTap: event('Shop Category Tap', { title: 'Title' }),
  shopSubSubCategoryTap: event('Shop SubSubCategory Tap', { title: 'Title', parentTitle: 'Parent Title' }),
  viewAllShopCategoryTap: event('View All Shop Category Tap', { title: 'Title' }),
  shopSubCategoryTap: event('Shop SubCategory Tap', { title: 'Title' }),
  confirmLanguageChange: event('Confirm Language Change', { oldLanguage: 'Old Language', newLanguage: 'New Language' }),
  confirmRegionChange: event('Confirm Region Change', { oldRegion: 'Old Region', newRegion: 'New Region' }),
  couponRemoved: event('Coupon Removed', { code: 'Code' }),
  couponEntered: event('Coupon Entered', { code: 'Code', applied: 'Applied' }),
  addCartItemError: event('Add Cart Item Error', { productName: 'Product Name', price: 'Price', brand: 'Brand', cartId: 'Cart ID' }),
  saveSearchDelete: event('Save Search Delete', { fromTooltip: 'From Tooltip', ...savedSearch }),
  saveSearchAdd: event('Save Search Add', { fromTooltip: 'From Tooltip', ...savedSearch }),
  saveSearchEdit: event('Save Search Edit', { ...savedSearch }),
  saveSearchBulkDelete: event('Save Search Bulk Delete', { searchTerms: 'Search Terms' }),
  saveSearchSeeAllResultsTap: event('Save Search "See All Results" Tap', { categoryName: 'Category Name', ...savedSearch }),
  cartSnapshot: event('Cart Snapshot', { ...bag, cartId: 'Cart ID' }),
  pageLoaded: event('Page Loaded', { currentScreen: 'Current Screen', previousScreen: 'Previous Screen' }),
  productTap: event('Product Tap', { brand: 'Brand', productName: 'Product Name', productId: 'Product Id', tapContext: 'Product Tap' }),
  newsletterSignUp: event('Newsletter Sign Up', { isSigningUpForNewsletter: 'Is Signing Up' }),
  referAFriendTap: event('Refer A Friend Banner Tap', { source: 'Source' }),
  collectionVideoAction: event('Collection Video Action', { title: 'Title', action: 'Video Action', time: 'Current Time' }),
  loyaltyScrollEngagement: event('Loyalty Scroll Engagement', { scrollReach: 'scroll reach', isLoggedIn: 'is logged in' }),
  loyaltyRedeemNow: event('Loyalty Redeem Now', { couponRedeemed: 'coupon_redeemed' }),
  loyaltyRedeemConfirm: event('Loyalty Redeem Confirm', { couponRedeemed: 'coupon_redeemed' }),
  loyaltyCheckoutRedeem: event('Loyalty Checkout Redeem', { couponRedeemed: 'coupon_redeemed' }),
  cartBeginCheckout: event('Cart Begin Checkout', { cartItemCount: 'cart_item_count' }),
  continueShippingOptions: event('Continue Shipping Options', { formCompleted: 'form_completed' }),
  addressLookupModalSelection: event('Address Lookup Modal Selection', { suggested: 'suggested' }),
  continuePaymentOptions: event('Continue Payment Options', { shippingOption: 'shipping_option' }),
  promoCodeRedeem: event('Promo Code Redeem', { couponRedeemed: 'coupon_redeemed' }),
  deliveryMethodConfirm: event('Delivery Method Confirm', { shippingOption: 'shipping_option' }),
  savedNewCard: event('Saved New Card', { saveForFutureUse: 'save_for_future_use' }),
};

export type EventKey = keyof typeof eventNames;
export type KeyWithParams = keyof typeof eventsWithParams;

/** What a feature gives with an event. A parameter that is left out is sent as "". */
export type EventValues<Key extends KeyWithParams> = Partial<
  Record<keyof (typeof eventsWithParams)[Key]['params'], string | number>
>;
