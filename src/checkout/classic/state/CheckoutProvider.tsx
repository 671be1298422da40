/*
 * Keeps the state of the classic checkout in one reducer and shares it with the steps through a
 * context. A new provider starts with the choices kept for the bag, unless a Storybook state is
 * given, which is then used as it is.
 */
import { createContext, useContext, useMemo, useReducer } from 'react';
import type { Dispatch, PropsWithChildren } from 'react';

import { getBagChoices } from '@/checkout/services/bagChoices';

import { checkoutInitialState, checkoutReducer } from './checkoutReducer';
import type { CheckoutAction, CheckoutState } from './checkoutReducer';

type CheckoutContextValue = { checkoutState: CheckoutState; dispatch: Dispatch<CheckoutAction> };

const CheckoutContext = createContext<CheckoutContextValue | undefined>(undefined);

type CheckoutProviderProps = PropsWithChildren<{ storybookInitialState?: CheckoutState }>;

const createState = (): CheckoutState => {
  // The default applies only when no choice was kept; a kept false stays false.
  const { useShippingForBilling = true, shippingServiceId } = getBagChoices();
  return { ...checkoutInitialState, useShippingForBilling, selectedShippingServiceId: shippingServiceId };
};

export function CheckoutProvider({ children, storybookInitialState }: CheckoutProviderProps) {
  const [checkoutState, dispatch] = useReducer(
    checkoutReducer,
    storybookInitialState,
    given => given ?? createState(),
  );
  // `dispatch` keeps its identity, so the context value changes only with the state.
  const value = useMemo(() => ({ checkoutState, dispatch }), [checkoutState]);
  return <CheckoutContext.Provider value={value}>{children}</CheckoutContext.Provider>;
}

/** Only for the steps of this checkout, which all have the provider around them. */
export const useCheckoutContext = () => useContext(CheckoutContext)!;
export const useCheckoutState = () => useCheckoutContext().checkoutState;
/**
 * Still rerenders its caller on every state change, as it reads the whole context.
 */
export const useCheckoutDispatch = () => useCheckoutContext().dispatch;
