/*
 * Turns the values of a shipping or billing address into the props of that form's inputs. The
 * address is first flattened to plain texts, then one helper builds each input from its key, and
 * the differences between fields are laid on top. The region decides whether the state is picked
 * from a list or typed, and the kind of form decides how the street is checked.
 */
import { isDeliverable, isStateOptional } from '@/checkout/services/addressForm';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import { DropdownArrow } from '@/components/atoms/input/DropdownArrow';
import type { MKInputProps } from '@/components/atoms/input/types';
import { domesticCheckoutForm } from '@/elementIds';
import { getCatalogRegion } from '@/localization/locale';
import { addressErrorTexts } from '@/localization/texts/addressErrorTexts';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { errorTexts } from '@/localization/texts/errorTexts';

export type FormType = 'Shipping' | 'Billing';

type Handlers = Required<Pick<MKInputProps, 'onChangeText' | 'onFocus'>> & {
  /** The submit key of the last field. */
  onSubmit: () => void;
  onStreetPress: () => void;
  onStatePress: () => void;
  onCountryPress: () => void;
};

/** Saved billing addresses can be foreign. State and postal code are then not validated by the rules of this region. */
export const isAbroad = ({ country }: Pick<PatchAddressFormData, 'country'>) =>
  country.code !== getCatalogRegion();

/**
 * City and state may be text or an object. A state with the code NY and the name New York becomes
 * NY, one without a code shows its name, and a missing one is empty text.
 */
function getTexts({ city, state, country, ...texts }: PatchAddressFormData) {
  const { code, name } = country;
  return {
    ...texts,
    city: typeof city === 'string' ? city : city.name,
    state: typeof state === 'string' ? state : state?.code || state?.name || '',
    country: isStateOptional() ? name || code : code,
  };
}

/** The inputs of one of the two forms in their order. */
export function getFormConfig(
  formType: FormType,
  address: PatchAddressFormData,
  { onSubmit, onStreetPress, onStatePress, onCountryPress, ...typing }: Handlers,
): MKInputProps[] {
  const { labels, optionalLabels } = domesticCheckoutFormTexts;
  type Field = keyof typeof labels;
  const texts = getTexts(address);
  const messages: Partial<Record<Field, string>> = addressErrorTexts;

  // The spread of rest comes last, so a field's own label, message or handler wins over the shared
  // one.
  const describe = (stateKey: Field, rest?: Partial<MKInputProps>): MKInputProps => ({
    stateKey,
    label: labels[stateKey],
    value: texts[stateKey],
    errorMessage: messages[stateKey],
    inputTestID: domesticCheckoutForm.INPUT_EL({ formType, elementType: 'input', stateKey }),
    inputBtnTestID: domesticCheckoutForm.INPUT_EL({ formType, elementType: 'button', stateKey }),
    ...typing,
    ...rest,
  });
  // This only picks the message. A shipping street is refused when it is empty or when
  // isDeliverable says no, so a refused street that has text gets the PO box message.
  const hasPoBox = formType === 'Shipping' && texts.addressLine1 !== '';
  const RightElement = isStateOptional() ? undefined : <DropdownArrow />;

  return [
    describe('firstName'),
    describe('lastName'),
    describe('addressLine1', {
      errorMessage: hasPoBox ? errorTexts.poBoxError : messages.addressLine1,
      // A bill may go to any street that is not empty. For shipping, isDeliverable gets the texts
      // of the whole form, not just the street.
      customValidator: street => street !== '' && (formType === 'Billing' || isDeliverable(texts)),
      onPress: onStreetPress,
    }),
    describe('addressLine2'),
    describe('zipCode', isAbroad(address) ? { customValidator: text => text.trim() !== '' } : undefined),
    describe('city'),
    isStateOptional() || isAbroad(address)
      ? describe('state', { label: optionalLabels.state, isRequired: false })
      : describe('state', { onPress: onStatePress, RightElement }),
    // Any country will do for a bill.
    describe('country', {
      customValidator: () => true,
      isFixed: true,
      onPress: onCountryPress,
      RightElement,
    }),
    describe('phone'),
    describe('email', { onSubmitEditing: onSubmit }),
  ];
}
