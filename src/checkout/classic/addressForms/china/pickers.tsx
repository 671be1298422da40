import { useMemo, useState } from 'react';

import { MKPicker } from '@/components/atoms/MKPicker';
import type { AddressCity } from '@/components/organisms/countryStatePicker/addressValues';
import { cnCheckoutFormTexts } from '@/localization/texts/cnCheckoutFormTexts';
import type { OVCState } from '@/ovcConfig/requests';

import { ovcCNCities, ovcCNStates } from './places';

const { shipLabels } = cnCheckoutFormTexts;

type Props<Place> = {
  label: string;
  places: readonly Place[];
  /** The place that is selected in the form. */
  chosen?: Place;
  isVisible: boolean;
  onDone: (place: Place) => void;
  onClose: () => void;
  focusNextField?: () => void;
};

/** A picker that starts with the form's selection every time it opens. */
function PlacePicker<Place extends { id: number; name: string }>({
  label,
  places,
  chosen,
  isVisible,
  onDone,
  onClose,
  focusNextField,
}: Props<Place>) {
  const [turnedToId, setTurnedToId] = useState<number>();
  if (!isVisible && turnedToId !== undefined) setTurnedToId(undefined);
  const shown = places.find(({ id }) => id === (turnedToId ?? chosen?.id)) ?? places[0];
  const pickerItems = useMemo(
    () => places.map(({ id, name }) => ({ key: name, props: { label: name, value: id } })),
    [places],
  );

  const finish = () => {
    onClose();
    if (shown) onDone(shown);
  };
  return (
    <MKPicker
      aria-label={label}
      focusNextField={focusNextField}
      isVisible={isVisible}
      onCancel={onClose}
      onDone={finish}
      onValueChange={setTurnedToId}
      pickerItems={pickerItems}
      selectedValue={shown?.id}
    />
  );
}

type PickerProps<Place> = Omit<Props<Place>, 'label' | 'places' | 'chosen'> & {
  externallySelectedProvince?: OVCState;
};

export const CNProvincePicker = ({ externallySelectedProvince, ...rest }: PickerProps<OVCState>) => (
  <PlacePicker
    {...rest}
    chosen={externallySelectedProvince}
    label={shipLabels.province}
    places={ovcCNStates}
  />
);

type CityPickerProps = PickerProps<AddressCity> & { externallySelectedCity?: AddressCity };

/** Offers the cities of the chosen province. */
export function CNCityPicker({
  externallySelectedProvince,
  externallySelectedCity,
  ...rest
}: CityPickerProps) {
  const provinceId = externallySelectedProvince?.id;
  const cities = useMemo(() => ovcCNCities.filter(({ stateId }) => stateId === provinceId), [provinceId]);
  return <PlacePicker {...rest} chosen={externallySelectedCity} label={shipLabels.city} places={cities} />;
}
