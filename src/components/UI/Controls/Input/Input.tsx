import { transformPhoneNumber } from 'tavro_library';
import { InputField, type InputFieldProps } from './InputField';

/** The text field of the first generation; digits typed in Arabic arrive as ASCII digits. */
export const Input = (props: InputFieldProps) => (
  <InputField {...props} format={transformPhoneNumber} />
);
