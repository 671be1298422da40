/*
 * Connects the picker wheel with the form's state field. The form's text is looked up among the
 * region's cached states to preselect one, and a confirmed state is written back as its code, or
 * its name if the code is empty, then validated at once.
 */
import { useWatch } from 'react-hook-form';

import { findState } from '@/checkout/services/patchAddress';
import { OVCCountryStatePicker } from '@/components/organisms/countryStatePicker/OVCCountryStatePicker';
import { getCatalogRegion } from '@/localization/locale';
import { useOVCStatesAndCountries } from '@/ovcConfig/hooks';

import type { AddressInputs } from './ControlledForm';
import type { AddressFormState } from './formState';

type Props = { form: AddressFormState; inputs: AddressInputs; isVisible: boolean; onClose: () => void };

/** The picker of the form's state. Render it as the last element of the screen, so that it covers the rest. */
export function StatePicker({ form, inputs, ...wheel }: Props) {
  // Subscribes to this one field, so the wheel also follows a state that was filled in by the
  // look-up.
  const stateName = useWatch({ control: form.control, name: 'stateName' });
  const { cachedCountries, cachedStates } = useOVCStatesAndCountries();
  const region = getCatalogRegion();
  return (
    <OVCCountryStatePicker
      {...wheel}
      activePicker="STATE"
      externallySelectedCountry={cachedCountries[region]?.data}
      externallySelectedState={findState(cachedStates[region]?.data, stateName)}
      focusNextField={() => inputs.get('email')?.focus()}
      onDoneState={({ code, name }) =>
        form.setValue('stateName', code || name, { shouldDirty: true, shouldValidate: true })
      }
    />
  );
}
