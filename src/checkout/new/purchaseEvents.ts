import { useEffect } from 'react';

import { logPaymentChoice } from '@/checkout/services/purchaseEvents';
import { tagOrderWithCorrelationId } from '@/checkout/services/tagOrderWithCorrelationId';

import { getSelectedCard } from './rows/cards';
import type { SelectedPaymentMethod } from './store/state';
import { useCheckoutStore } from './store/useCheckoutStore';

type Selected = SelectedPaymentMethod | undefined;

/** A paid order brings its own record of the method. */
const isSameMethod = (a: Selected, b: Selected) =>
  a?.method === b?.method && (a && getSelectedCard(a))?.id === (b && getSelectedCard(b))?.id;

/** Logs every selected payment method, including the one that the checkout preselects. */
export const useSelectPaymentLogEffect = () =>
  useEffect(
    () =>
      useCheckoutStore.subscribe(
        ({ selectedPaymentMethod }) => selectedPaymentMethod,
        selected => {
          const { checkoutData } = useCheckoutStore.getState();
          if (selected && checkoutData) logPaymentChoice(checkoutData, selected.method);
        },
        { equalityFn: isSameMethod },
      ),
    [],
  );

/** Links the first order of a checkout to the tracked events of this installation. */
export const useTagCorrelationIDEffect = () =>
  useEffect(() => {
    let isTagged = false;
    return useCheckoutStore.subscribe(
      ({ isInitializing }) => isInitializing,
      isInitializing => {
        const orderId = useCheckoutStore.getState().checkoutData?.id;
        if (isInitializing || isTagged || orderId === undefined) return;
        isTagged = true;
        void tagOrderWithCorrelationId(orderId);
      },
    );
  }, []);
