import { useMemo, useState } from 'react';

import { MKPicker } from '@/components/atoms/MKPicker';
import { getCatalogRegion } from '@/localization/locale';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { useFetchStateAndCountryEffect, useOVCStatesAndCountries } from '@/ovcConfig/hooks';
import type { OVCCountrySettings, OVCState } from '@/ovcConfig/requests';

import { itemIsCountrySettingsRes } from './addressValues';

export interface OVCCountryStatePickerProps {
  isVisible: boolean;
  /** What the form holds. */
  externallySelectedCountry?: OVCCountrySettings;
  externallySelectedState?: OVCState;
  activePicker: 'COUNTRY' | 'STATE';
  onClose: () => void;
  onDoneCountry?: (country: OVCCountrySettings) => void;
  onDoneState: (state: OVCState) => void;
}

const toPickerItem = ({ name }: { name: string }) => ({ key: name, props: { label: name, value: name } });

const { labels } = domesticCheckoutFormTexts;

/** The shop delivers within the catalogue's region: there is one country, and its states. */
function useChoices(kind: 'COUNTRY' | 'STATE', formCountry?: OVCCountrySettings) {
  const { cachedCountries, cachedStates } = useOVCStatesAndCountries();
  const country = cachedCountries[getCatalogRegion()]?.data;
  const states = cachedStates[getCatalogRegion()]?.data;

  return useMemo((): readonly (OVCCountrySettings | OVCState)[] => {
    if (kind === 'COUNTRY') return country ? [country] : [];
    return states?.filter(({ countryId }) => countryId === formCountry?.platformId) ?? [];
  }, [kind, country, states, formCountry?.platformId]);
}

/** The wheel at the foot of an address form. Without anything to choose from there is none. */
export function OVCCountryStatePicker({
  isVisible,
  externallySelectedCountry,
  externallySelectedState,
  activePicker,
  onClose,
  onDoneCountry,
  onDoneState,
}: OVCCountryStatePickerProps) {
  useFetchStateAndCountryEffect();
  const choices = useChoices(activePicker, externallySelectedCountry);
  const pickerItems = useMemo(() => (isVisible ? choices.map(toPickerItem) : []), [isVisible, choices]);

  /** Where the wheel was turned to. It starts from the form's state whenever it opens. */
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
      isVisible={isVisible}
      onCancel={onClose}
      onDone={finish}
      onValueChange={(_, index) => setTurnedTo(index)}
      pickerItems={pickerItems}
      selectedValue={chosen?.name}
    />
  );
}
