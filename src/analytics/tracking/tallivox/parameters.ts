import type { PageEvent } from './pageEvents';

const names = (text: string) => text.trim().split(/\s+/);

/** Every page visit may carry these. */
const basePageParameters = names(`
  abTests accessTier actionArea assistantUserId basketCurrency basketId basketQuantity basketValue
  clientAdvertisingID clientCountry clientGender clientInstallId clientLanguage clientSDKVersion
  clientVersion department device deviceId deviceLanguage deviceOS dismiss domainUrl elementsSeen
  errorMessage exitInteraction geoLocation geoLocationCity geoLocationState httpStatusCode inStoreSessionId
  internalRequest ip isBot isCustomer isExclusive isLogged itemList itemStoreStockList loginType
  navigatedFrom ordersList pageId pageName parentId performanceTimings performanceTrackingIds
  previousUniqueViewId priceType productShippingOptions pushStatus referrerUnionId returnDetails
  returnItemsSelectionList screenHeight screenWidth searchQuery searchResultCount searchResultsType
  searchSuggestion searchType selectedPaymentMethod sessionId startedTyping status stockpointId storeId
  suggestionType uniqueViewId url userBenefits userCountryLocation userGender utmCampaign utmContent
  utmMedium utmSource utmTerm uuid val viewCurrency viewGender viewSubType viewType weChatOpenID
  weChatUnionId wishlistQuantity
`);

const listViewParameters = names(`
  attributesList categoryList colourList designerList discount filterType filtersApplied hasNewMessages
  integrationId interactionType itemPriceList itemSalePriceList itemStockList itemStoreList marketType
  merchantLocationId messageId messageNumber pageNumber priceFilter returnId scaleList selectableFieldsList
  sizeList skuItemList tagList variantId
`);

/** What a page visit may carry. Everything else that a screen or the context holds stays on the phone. */
export const pageDefinitions: Record<PageEvent, string[]> = {
  GenericPageVisited: [
    ...basePageParameters,
    ...listViewParameters,
    ...names(`
      deliveryOptions deliveryOptionsDetails orderDetails orderList orderSummary paymentStatus
      selectedOrderType shippingTotalValue shippingTypeFee tagSkuList
    `),
  ],
  CheckoutPageVisited: [
    ...basePageParameters,
    ...names(`
      availablePaymentOptions checkoutOrderId checkoutStep defaultPaymentMethod
      isShippingAddressClickAndCollect orderCode orderCurrency orderId orderVAT orderValue productCount
      promoCode saleProductCount selectableFieldsList shippingTotalValue shippingTypeFee userCheckoutType
    `),
  ],
  ListingPageVisited: [
    ...basePageParameters,
    ...names(`
      categoryId categoryName collectionId designerId designerName didYouMean itemRankTypeList outfitId
      promotionId recsType saleType seasonId setId skuItemsListWithSimilar sortOption
    `),
  ],
  ProductPageVisited: [
    ...basePageParameters,
    ...names(`
      applePayStatus categoryId categoryName collectionId complementaryLookType designerId designerName
      lookId numberOfSizes numberOfSizesInStore rankType recommendationSource seasonId totalStock
      totalStockInStore unitFullPrice unitSalePrice productId
    `),
  ],
};

const pageActionParameters = names(`
  accessTier actionArea advertiserId categoryId categoryName checkoutOrderId contentProvider contentType
  deliveryInformationDetails deliveryOptions deliveryOptionsDetails designerId designerName dismiss
  errorMessage hasError itemCoordinates itemQuantity itemSize moduleId moduleLoadTime moduleState moduleType
  moduleWasInteracted moduleWasSeen orderCode orderCodeId orderSummary priceCurrency productCount productId
  promoCode provider recommendationsId recommendationsProductList recsLoaded recsRequested recsStrategy
  recsType refundInformationDetails scrollDepth slotIndex sortOption sourceDescription
  sourceGroupDescription sourceId sourceType sourceWasSeen status storeConnections storeId targetId
  targetType totalStock totalStockInStore uniqueViewId unitFullPrice unitSalePrice uuid
`);

/** A track event that carries one of these is an action of the system, not of the shopper. None is known yet. */
export const systemActionParameters: string[] = [];

/** What a track event may carry. */
export const trackDefinitions = [
  ...systemActionParameters,
  ...pageActionParameters,
  ...listViewParameters,
  'val',
  'tid',
];
