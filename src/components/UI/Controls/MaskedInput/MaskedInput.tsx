import { InputField, type InputFieldProps } from '../Input/InputField';
import { applyMask, type MaskOptions, type MaskType } from './masks';

interface MaskedInputProps extends Omit<InputFieldProps, 'hideErrorMessage' | 'editable'> {
  type: MaskType;
  options: MaskOptions;
}

/** The text field of the first generation for a text with a form of its own, such as a date. */
export const MaskedInput = ({ type, options, ...props }: MaskedInputProps) => (
  <InputField {...props} format={(typed) => applyMask(type, options, typed)} />
);
