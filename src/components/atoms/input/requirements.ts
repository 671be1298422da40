import type { MKInputProps } from './types';

/** The owner of the input keeps its text. */
export const getInputIsControlled = (input: Pick<MKInputProps, 'onChangeText'>): boolean =>
  Boolean(input.onChangeText);

export const getInputIsRequired = (
  input?: Pick<MKInputProps, 'isRequired' | 'label' | 'requirementIndicator'>,
): boolean => Boolean(input?.isRequired || input?.label?.includes(input.requirementIndicator ?? '*'));
