import { useCallback } from 'react';

import { maybe, number, record, text } from '@/api/shapes';
import type { Shape, ValueOf } from '@/api/shapes';
import { getCatalogRegion } from '@/localization/locale';
import { countrySettingsShape, stateShape } from '@/ovcConfig/requests';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';

import { getInitialInputState } from './addressForm';
import type { PatchAddressFormData } from './addressForm';

/** The addresses that were typed last, kept on the device. The card's security code is never stored here. */
type FormCacheEntry = { Shipping: PatchAddressFormData; Billing: PatchAddressFormData };

const cityShape = record({ id: number, name: text, stateId: number, countryId: number });

/** The one address of the form in China. */
const cnFormShape = record({
  addressLine1: maybe(text),
  zipCode: maybe(text),
  lastName: maybe(text),
  firstName: maybe(text),
  email: maybe(text),
  phone: maybe(text),
  country: maybe(countrySettingsShape),
  state: maybe(stateShape),
  city: maybe(cityShape),
});
export type CNFormCacheData = ValueOf<typeof cnFormShape>;

type DomesticRegion = 'US' | 'CA' | 'GB';

export type FormCacheState = {
  checkout: Partial<Record<DomesticRegion, FormCacheEntry>> & { CN?: CNFormCacheData };
};

declare module '@/store/rootState' {
  interface RootState {
    formCache: FormCacheState;
  }
}

const makeEntry = (): FormCacheEntry => ({
  Shipping: getInitialInputState(),
  Billing: getInitialInputState(),
});

const INITIAL_FORM_CACHE_STATE: FormCacheState = {
  checkout: { US: makeEntry(), CA: makeEntry(), GB: makeEntry(), CN: {} },
};

const typedOr =
  <Chosen>(chosen: Shape<Chosen>): Shape<string | Chosen> =>
  value =>
    typeof value === 'string' ? value : chosen(value);

const addressShape = record({
  firstName: text,
  lastName: text,
  addressLine1: text,
  addressLine2: text,
  zipCode: text,
  city: typedOr(cityShape),
  state: maybe(typedOr(stateShape)),
  country: countrySettingsShape,
  phone: text,
  email: text,
});
const entryShape = record({ Shipping: addressShape, Billing: addressShape });

export const formCacheTransform = stored(INITIAL_FORM_CACHE_STATE, {
  checkout: stored(INITIAL_FORM_CACHE_STATE.checkout, {
    US: entryShape,
    CA: entryShape,
    GB: entryShape,
    CN: cnFormShape,
  }),
});

type FormCachePayload = Partial<FormCacheEntry> & { regionCode: string };

const setFormCache = createAction<FormCachePayload>('FORM_CACHE/SET_FORM_CACHE');
const setCNFormCache = createAction<{ formData: CNFormCacheData }>('FORM_CACHE/SET_CN_FORM_CACHE');

export const doSetCheckoutFormCache = (typed: Partial<FormCacheEntry>) =>
  setFormCache({ ...typed, regionCode: getCatalogRegion() });
export const doSetCNCheckoutFormCache = (formData: CNFormCacheData) => setCNFormCache({ formData });

export const formCacheReducer = createReducer(INITIAL_FORM_CACHE_STATE, [
  on(setCNFormCache, ({ checkout }, { formData }) => ({ checkout: { ...checkout, CN: formData } })),
  on(setFormCache, ({ checkout }, { regionCode, Shipping, Billing }) => {
    if (regionCode === 'CN') {
      throw new Error('CN region should not use SET_FORM_CACHE, use SET_CN_FORM_CACHE instead');
    }
    const entry = checkout[regionCode as DomesticRegion] ?? makeEntry();
    const typed = { Shipping: Shipping ?? entry.Shipping, Billing: Billing ?? entry.Billing };
    return { checkout: { ...checkout, [regionCode]: typed } };
  }),
]);

export const getCNCheckoutFormCache = ({ checkout }: FormCacheState) => checkout.CN;
export function getCheckoutFormCacheForCurrentRegion({
  checkout,
}: FormCacheState): FormCacheEntry | undefined {
  const region = getCatalogRegion();
  return region === 'CN' ? undefined : checkout[region];
}

export const useCNCheckoutFormCache = () =>
  useStoreSelector(({ formCache }) => getCNCheckoutFormCache(formCache));
export const useCheckoutFormCacheForCurrentRegion = () =>
  useStoreSelector(({ formCache }) => getCheckoutFormCacheForCurrentRegion(formCache));

export function useSetCheckoutFormCache(Shipping?: PatchAddressFormData, Billing?: PatchAddressFormData) {
  const dispatch = useStoreDispatch();
  return useCallback(
    () => void dispatch(doSetCheckoutFormCache({ Shipping, Billing })),
    [dispatch, Shipping, Billing],
  );
}

export function useSetCNCheckoutFormCache(formData?: CNFormCacheData) {
  const dispatch = useStoreDispatch();
  return useCallback(() => {
    if (formData) dispatch(doSetCNCheckoutFormCache(formData));
  }, [dispatch, formData]);
}
