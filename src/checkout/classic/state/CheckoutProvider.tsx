import { createContext, useContext, useMemo, useReducer } from 'react';
import type { Dispatch, PropsWithChildren } from 'react';

import { checkoutInitialState, checkoutReducer } from './checkoutReducer';
import type { CheckoutAction, CheckoutState } from './checkoutReducer';

type CheckoutContextValue = { checkoutState: CheckoutState; dispatch: Dispatch<CheckoutAction> };

/**
 * The default value serves components that are also used outside the checkout: in the bag and in the details of an
 * order.
 */
const CheckoutContext = createContext<CheckoutContextValue>({
  checkoutState: checkoutInitialState,
  dispatch: () => undefined,
});

type CheckoutProviderProps = PropsWithChildren<{ storybookInitialState?: CheckoutState }>;

export function CheckoutProvider({
  children,
  storybookInitialState = checkoutInitialState,
}: CheckoutProviderProps) {
  const [checkoutState, dispatch] = useReducer(checkoutReducer, storybookInitialState);
  const value = useMemo(() => ({ checkoutState, dispatch }), [checkoutState]);
  return <CheckoutContext.Provider value={value}>{children}</CheckoutContext.Provider>;
}

export const useCheckoutContext = () => useContext(CheckoutContext);
export const useCheckoutState = () => useCheckoutContext().checkoutState;
export const useCheckoutDispatch = () => useCheckoutContext().dispatch;
