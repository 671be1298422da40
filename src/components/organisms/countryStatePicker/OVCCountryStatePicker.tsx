import { useMemo, useState } from 'react';

import { MKPicker } from '@/components/atoms/MKPicker';
import { getCatalogRegion } from '@/localization/locale';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { useFetchStateAndCountryEffect, useOVCStatesAndCountries } from '@/ovcConfig/hooks';
import type { OVCCountrySettings, OVCState } from '@/ovcConfig/requests';

import { itemIsCountrySettingsRes } from './addressValues';

export interface OVCCountryStatePickerProps {
  isVisible: boolean;
  /** The country that is selected in the form. */
  externallySelectedCountry?: OVCCountrySettings;
  externallySelectedState?: OVCState;
  activePicker: 'COUNTRY' | 'STATE';
  onClose: () => void;
  onDoneCountry?: (country: OVCCountrySettings) => void;
  onDoneState: (state: OVCState) => void;
  /** Called in browsers after a choice. */
  focusNextField?: () => void;
}

const toPickerItem = ({ name, code }: { name: string; code?: string }) => ({
  key: code || name,
  props: { label: name, value: name },
});

const { labels } = domesticCheckoutFormTexts;

/** The shop delivers only within the catalogue's region, so the choices are one country and its states. */
function useChoices(kind: 'COUNTRY' | 'STATE', formCountry?: OVCCountrySettings) {
  const { cachedCountries, cachedStates } = useOVCStatesAndCountries();
  const country = cachedCountries[getCatalogRegion()]?.data;
  const states = cachedStates[getCatalogRegion()]?.data;

  return useMemo((): readonly (OVCCountrySettings | OVCState)[] => {
    if (kind === 'COUNTRY') return country ? [country] : [];
    return states?.filter(({ countryId }) => countryId === formCountry?.platformId) ?? [];
  }, [kind, country, states, formCountry?.platformId]);
}

/** The state and country picker of an address form. Hidden if there is nothing to choose from. */
export function OVCCountryStatePicker({
  isVisible,
  externallySelectedCountry,
  externallySelectedState,
  activePicker,
  onClose,
  onDoneCountry,
  onDoneState,
  focusNextField,
}: OVCCountryStatePickerProps) {
  useFetchStateAndCountryEffect();
  const choices = useChoices(activePicker, externallySelectedCountry);
  const pickerItems = useMemo(() => (isVisible ? choices.map(toPickerItem) : []), [isVisible, choices]);

  /** The item on the wheel. It starts with the form's state at every opening. */
  const [turnedTo, setTurnedTo] = useState<number>();
  if (!isVisible && turnedTo !== undefined) setTurnedTo(undefined);
  const formPosition = choices.findIndex(({ code }) => code === externallySelectedState?.code);
  const chosen = isVisible ? choices[turnedTo ?? Math.max(formPosition, 0)] : undefined;

  const finish = () => {
    if (itemIsCountrySettingsRes(chosen)) onDoneCountry?.(chosen);
    else if (chosen) onDoneState(chosen);
    onClose();
  };

  if (choices.length === 0) return null;
  return (
    <MKPicker
      aria-label={labels[activePicker === 'STATE' ? 'state' : 'country']}
      focusNextField={focusNextField}
      isVisible={isVisible}
      onCancel={onClose}
      onDone={finish}
      onValueChange={(_, index) => setTurnedTo(index)}
      pickerItems={pickerItems}
      selectedValue={chosen?.name}
    />
  );
}
