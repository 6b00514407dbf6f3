import { useState, type ComponentProps } from 'react';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';

interface FormFieldProps extends ComponentProps<typeof TextField> {
  title: string;
  /** Nobody is told of a mistake before the field was left. */
  error: string | undefined;
}

export function FormField({ title, error, ...field }: FormFieldProps) {
  const [isTouched, setTouched] = useState(false);
  return (
    <TextField
      {...field}
      size={TextFieldSizeEnum.Large}
      title={title}
      placeholder={title}
      autoCorrect={false}
      error={isTouched ? error : undefined}
      onFocus={() => setTouched(false)}
      onBlur={() => setTouched(true)}
    />
  );
}
