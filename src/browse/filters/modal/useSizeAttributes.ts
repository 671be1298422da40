import { useState } from 'react';

import { GENDER } from '@/catalog/model/enumerations';
import { filterTexts } from '@/localization/texts/filterTexts';

import type { RowsFacet } from '../types';
import type { SizeAttribute } from './SizesByCategoryDropDown';

type Attributes = Record<SizeAttribute, number>;

/** In whose scale sizes are shown, and of which top category: chosen in a picker that can be cancelled. */
export function useSizeAttributes(gender: GENDER, sizeFacets: readonly RowsFacet[]) {
  const [chosen, setChosen] = useState<Attributes>({ gender, brand: 0 });
  const [pending, setPending] = useState(chosen);
  const [picker, setPicker] = useState({ type: 'gender' as SizeAttribute, isVisible: false });
  const { type } = picker;

  const choices =
    type === 'gender'
      ? filterTexts.genders.map(({ genderKey, label }) => ({ value: genderKey, label }))
      : sizeFacets.map(({ description }, index) => ({ value: index, label: description }));
  const hidePicker = () => setPicker(current => ({ ...current, isVisible: false }));
  const cancelPicker = () => {
    hidePicker();
    setPending({ ...pending, [type]: chosen[type] });
  };

  return {
    gender: chosen.gender as GENDER,
    brandIndex: chosen.brand,
    isPickerVisible: picker.isVisible,
    setPicker,
    hidePicker,
    cancelPicker,
    pickerProps: {
      isVisible: picker.isVisible,
      onCancel: cancelPicker,
      onDone: () => {
        hidePicker();
        setChosen({ ...chosen, [type]: pending[type] });
      },
      onValueChange: (value: number) => setPending({ ...pending, [type]: value }),
      pickerItems: choices.map(({ value, label }) => ({ key: label, props: { value, label } })),
      selectedValue: pending[type],
    },
    resetGender() {
      setChosen({ ...chosen, gender: GENDER.MEN });
      setPending({ ...pending, gender: GENDER.MEN });
    },
  };
}
