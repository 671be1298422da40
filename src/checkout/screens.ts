/**
 * Everything that sells, as one part of the script. The bundler puts what two parts have in common into the first
 * screen's, so nothing here is loaded by another way.
 */
export { CheckoutStackNavigator } from './classic/CheckoutStackNavigator';
export { NewCheckoutStackNavigator } from './new/NewCheckoutStackNavigator';
export { openConfirmation } from './services/openConfirmation';
export { makeApplePayRequestFromCartOrPDP } from './services/applePay/expressPurchase';
