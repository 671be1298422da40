import { useCallback, useState } from 'react';

import { maybe, number, record, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import type { AddressCity } from '@/components/organisms/countryStatePicker/addressValues';
import { getCatalogRegion } from '@/localization/locale';
import type { OVCState } from '@/ovcConfig/requests';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';

import type { PatchAddressFormData } from './addressForm';

/**
 * The addresses that were typed last, kept on the device. They have a shape of their own, with only what the shopper has
 * typed or chosen, so that a change of the platform's records can't make them unreadable. Their country is that of the
 * region. The card's security code is never stored here.
 */

const BLANK: Omit<PatchAddressFormData, 'city' | 'state' | 'country'> = {
  firstName: '',
  lastName: '',
  addressLine1: '',
  addressLine2: '',
  zipCode: '',
  phone: '',
  email: '',
};

type TypedAddress = typeof BLANK & {
  city: string;
  /** A text where the state is optional, or not in the platform's list. */
  state?: OVCState | string;
};
/** The one address of the form in China, where both places are chosen from lists. */
type TypedAddressInChina = typeof BLANK & { state?: OVCState; city?: AddressCity };
export type CNFormCacheData = Partial<TypedAddressInChina>;

type FormCacheEntry = Record<'Shipping' | 'Billing', TypedAddress>;

type DomesticRegion = 'US' | 'CA' | 'GB';

type FormsByRegion = Partial<Record<DomesticRegion, FormCacheEntry>> & { CN?: CNFormCacheData };

export type FormCacheState = {
  checkout: FormsByRegion;
  /** Without what was typed by members. It stays when one logs out. */
  byGuests: FormsByRegion;
  /** How many members have logged out on this device. */
  logouts: number;
};

declare module '@/store/rootState' {
  interface RootState {
    formCache: FormCacheState;
  }
}

const stateShape = record({ id: number, countryId: number, code: maybe(text), name: text });
const cityShape = record({ id: number, name: text, stateId: number, countryId: number });

const textOr =
  <Chosen>(chosen: Shape<Chosen>): Shape<string | Chosen> =>
  value =>
    typeof value === 'string' ? value : chosen(value);

/** Earlier versions have also stored a city's whole record. */
const cityName: Shape<string> = value =>
  typeof value === 'string' ? value : record({ name: text })(value).name;

/** These two pick what to keep from a form's address, and read it again. A missing or invalid field is blank. */
const pickTyped = stored<TypedAddress>(
  { ...BLANK, city: '' },
  { city: cityName, state: maybe(textOr(stateShape)) },
);
const pickTypedInChina = stored<TypedAddressInChina>(BLANK, {
  state: maybe(stateShape),
  city: maybe(cityShape),
});

const BLANK_ENTRY: FormCacheEntry = { Shipping: pickTyped({}), Billing: pickTyped({}) };
const BLANK_FORMS: FormsByRegion = {
  US: BLANK_ENTRY,
  CA: BLANK_ENTRY,
  GB: BLANK_ENTRY,
  CN: pickTypedInChina({}),
};
const INITIAL_FORM_CACHE_STATE: FormCacheState = { checkout: BLANK_FORMS, byGuests: BLANK_FORMS, logouts: 0 };

const entryTransform = stored(BLANK_ENTRY, { Shipping: pickTyped, Billing: pickTyped });
const formsTransform = stored(BLANK_FORMS, {
  US: entryTransform,
  CA: entryTransform,
  GB: entryTransform,
  CN: pickTypedInChina,
});

export const formCacheTransform = stored(INITIAL_FORM_CACHE_STATE, {
  checkout: formsTransform,
  byGuests: formsTransform,
});

/** A form that is left out keeps what it had. */
type FormAddresses = { Shipping?: PatchAddressFormData; Billing?: PatchAddressFormData };
/** Who was there when the form was opened. A member may have logged out since, in another browser tab. */
type Typist = { isMember: boolean; logouts: number };

const setFormCache = createAction<FormAddresses & Typist & { regionCode: string }>(
  'FORM_CACHE/SET_FORM_CACHE',
);
const setCNFormCache = createAction<Typist & { formData: CNFormCacheData }>('FORM_CACHE/SET_CN_FORM_CACHE');
/** For a member's logout, so that the next person on this device doesn't get the member's address. */
export const doForgetMembersAddresses = createAction('FORM_CACHE/FORGET_MEMBERS_ADDRESSES');

function getTypist(): Typist {
  const { user, formCache } = getStoreState();
  return { isMember: getIsRegisteredUser(user), logouts: formCache.logouts };
}

export const doSetCheckoutFormCache = (addresses: FormAddresses, typist = getTypist()) =>
  setFormCache({ ...addresses, ...typist, regionCode: getCatalogRegion() });
export const doSetCNCheckoutFormCache = (formData: CNFormCacheData, typist = getTypist()) =>
  setCNFormCache({ ...typist, formData });

function change(
  state: FormCacheState,
  { isMember, logouts }: Typist,
  type: (forms: FormsByRegion) => FormsByRegion,
): FormCacheState {
  const checkout = type(state.checkout);
  if (!isMember) return { ...state, checkout, byGuests: type(state.byGuests) };
  return logouts === state.logouts ? { ...state, checkout } : state;
}

export const formCacheReducer = createReducer(INITIAL_FORM_CACHE_STATE, [
  on(setCNFormCache, (state, { formData, ...typist }) =>
    change(state, typist, forms => ({ ...forms, CN: pickTypedInChina(formData) })),
  ),
  on(setFormCache, (state, { regionCode, Shipping, Billing, ...typist }) => {
    if (regionCode === 'CN') {
      throw new Error('CN region should not use SET_FORM_CACHE, use SET_CN_FORM_CACHE instead');
    }
    return change(state, typist, forms => {
      const entry = forms[regionCode as DomesticRegion] ?? BLANK_ENTRY;
      const typed = {
        Shipping: Shipping ? pickTyped(Shipping) : entry.Shipping,
        Billing: Billing ? pickTyped(Billing) : entry.Billing,
      };
      return { ...forms, [regionCode]: typed };
    });
  }),
  on(doForgetMembersAddresses, ({ byGuests, logouts }) => ({
    checkout: byGuests,
    byGuests,
    logouts: logouts + 1,
  })),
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
  const [typist] = useState(getTypist);
  return useCallback(
    () => void dispatch(doSetCheckoutFormCache({ Shipping, Billing }, typist)),
    [dispatch, Shipping, Billing, typist],
  );
}

export function useSetCNCheckoutFormCache(formData?: CNFormCacheData) {
  const dispatch = useStoreDispatch();
  const [typist] = useState(getTypist);
  return useCallback(() => {
    if (formData) dispatch(doSetCNCheckoutFormCache(formData, typist));
  }, [dispatch, formData, typist]);
}
