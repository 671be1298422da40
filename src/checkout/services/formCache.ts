import { useCallback, useState } from 'react';

import { maybe, number, record, recordOf, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import type { AddressCity } from '@/components/organisms/countryStatePicker/addressValues';
import { getCatalogRegion } from '@/localization/locale';
import type { OVCState } from '@/ovcConfig/requests';
import { doPostRegisteredUserSuccess } from '@/session/actions';
import { getRegisteredProfile } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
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
  byGuests: FormsByRegion;
  /** By the id of the member, who alone sees them again. */
  byMember: Record<number, FormsByRegion>;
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
const INITIAL_FORM_CACHE_STATE: FormCacheState = { byGuests: BLANK_FORMS, byMember: {} };

const entryTransform = stored(BLANK_ENTRY, { Shipping: pickTyped, Billing: pickTyped });
const formsTransform = stored(BLANK_FORMS, {
  US: entryTransform,
  CA: entryTransform,
  GB: entryTransform,
  CN: pickTypedInChina,
});

export const formCacheTransform = stored(INITIAL_FORM_CACHE_STATE, {
  byGuests: formsTransform,
  byMember: recordOf(formsTransform),
});

/** A form that is left out keeps what it had. */
type FormAddresses = { Shipping?: PatchAddressFormData; Billing?: PatchAddressFormData };
/** Who opened the form. The login may have ended since. */
type Typist = { memberId?: number };

const setFormCache = createAction<FormAddresses & Typist & { regionCode: string }>(
  'FORM_CACHE/SET_FORM_CACHE',
);
const setCNFormCache = createAction<Typist & { formData: CNFormCacheData }>('FORM_CACHE/SET_CN_FORM_CACHE');
const forgetMember = createAction<Typist>('FORM_CACHE/FORGET_MEMBER');

const getTypist = (): Typist => ({ memberId: getRegisteredProfile(getStoreState().user)?.id });
export const useTypist = () => useState(getTypist)[0];

export const doSetCheckoutFormCache = (addresses: FormAddresses, typist = getTypist()) =>
  setFormCache({ ...addresses, ...typist, regionCode: getCatalogRegion() });
export const doSetCNCheckoutFormCache = (formData: CNFormCacheData, typist = getTypist()) =>
  setCNFormCache({ ...typist, formData });
/** For a member's logout. After a login that has ended by itself, the member's addresses wait for the next one. */
export const doForgetMembersAddresses = () => forgetMember(getTypist());

function change(
  { byGuests, byMember }: FormCacheState,
  { memberId }: Typist,
  type: (forms: FormsByRegion) => FormsByRegion,
): FormCacheState {
  if (memberId === undefined) return { byGuests: type(byGuests), byMember };
  return { byGuests, byMember: { ...byMember, [memberId]: type(byMember[memberId] ?? BLANK_FORMS) } };
}

/** The addresses with this e-mail address, or all others. */
function pickByEmail(typed: object, email: string, isPicked: boolean): unknown {
  if ('email' in typed) {
    const isOwn = String(typed.email).toLowerCase() === email.toLowerCase();
    return isOwn === isPicked ? typed : {};
  }
  const parts = Object.entries(typed) as [string, object][];
  return Object.fromEntries(parts.map(([name, part]) => [name, pickByEmail(part, email, isPicked)]));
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
  // A guest who creates an account keeps what was typed. On a shared device other addresses may be somebody else's.
  on(doPostRegisteredUserSuccess, ({ byGuests, byMember }, { id, email }) => ({
    byGuests: formsTransform(pickByEmail(byGuests, email, false)),
    byMember: { ...byMember, [id]: formsTransform(pickByEmail(byGuests, email, true)) },
  })),
  on(forgetMember, ({ byGuests, byMember }, { memberId }) => ({
    byGuests,
    byMember: Object.fromEntries(Object.entries(byMember).filter(([id]) => id !== String(memberId))),
  })),
]);

/** What the present shopper has typed. Guests share theirs. */
function getForms({ user, formCache: { byGuests, byMember } }: RootState): FormsByRegion {
  const member = getRegisteredProfile(user);
  return member ? (byMember[member.id] ?? BLANK_FORMS) : byGuests;
}

export const getCNCheckoutFormCache = (state: RootState) => getForms(state).CN;
export function getCheckoutFormCacheForCurrentRegion(state: RootState): FormCacheEntry | undefined {
  const region = getCatalogRegion();
  return region === 'CN' ? undefined : getForms(state)[region];
}

export const useCNCheckoutFormCache = () => useStoreSelector(getCNCheckoutFormCache);
export const useCheckoutFormCacheForCurrentRegion = () =>
  useStoreSelector(getCheckoutFormCacheForCurrentRegion);

export function useSetCheckoutFormCache(Shipping?: PatchAddressFormData, Billing?: PatchAddressFormData) {
  const dispatch = useStoreDispatch();
  const typist = useTypist();
  return useCallback(
    () => void dispatch(doSetCheckoutFormCache({ Shipping, Billing }, typist)),
    [dispatch, Shipping, Billing, typist],
  );
}

export function useSetCNCheckoutFormCache(formData?: CNFormCacheData) {
  const dispatch = useStoreDispatch();
  const typist = useTypist();
  return useCallback(() => {
    if (formData) dispatch(doSetCNCheckoutFormCache(formData, typist));
  }, [dispatch, formData, typist]);
}
