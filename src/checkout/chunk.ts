/**
 * Everything that places an order, loaded as one chunk. Import it from here with `import()`, so that the first screen
 * doesn't load it.
 */
export { loadCheckoutStackNavigator } from './classic/CheckoutStackNavigator';
export { NewCheckoutStackNavigator } from './new/NewCheckoutStackNavigator';
export { openConfirmation } from './openConfirmation';
export { makeApplePayRequestFromCartOrPDP } from './services/applePay/expressPurchase';
