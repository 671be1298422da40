import { useState } from 'react';
import { useForm } from 'react-hook-form';

import { DropdownIcon } from '@/checkout/new/addresses/form/AddressForm';
import { ControlledForm } from '@/checkout/new/addresses/form/ControlledForm';
import { ShippingFormConfig } from '@/checkout/new/addressFields';
import type { AddressField } from '@/checkout/new/addressFields';
import type { AddressFormValues } from '@/checkout/services/patchAddress';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'ControlledForm' };

const onPress = () => {};

const PRESSED: Partial<Record<AddressField['name'], Partial<AddressField>>> = {
  addressLine1: { onPress },
  stateName: { onPress, rightIcon: <DropdownIcon /> },
  countryName: { onPress, rightIcon: <DropdownIcon /> },
};

const FORM = ShippingFormConfig.map(row => row.map(field => ({ ...field, ...PRESSED[field.name] })));

export const ControlledFormStory = () => {
  const { control } = useForm<AddressFormValues>({
    defaultValues: { firstName: 'Robin', lastName: 'Lee' },
  });
  const [inputs] = useState(() => new Map());
  return (
    <MKView pAllpx={20}>
      <ControlledForm FormConfig={FORM} control={control} inputs={inputs} submit={onPress} />
    </MKView>
  );
};
