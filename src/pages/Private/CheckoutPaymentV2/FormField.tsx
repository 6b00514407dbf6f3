import { useState, type ComponentProps } from 'react';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';

interface FormFieldProps extends ComponentProps<typeof TextField> {
  title: string;
  /** Nobody is told of a mistake before the field was left. */
  error: string | undefined;
}

export function FormField({ title, error, renderRightIcon, ...field }: FormFieldProps) {
  const [isTouched, setTouched] = useState(false);
  const shownError = isTouched ? error : undefined;
  return (
    <TextField
      {...field}
      size={TextFieldSizeEnum.Large}
      title={title}
      placeholder={title}
      autoCorrect={false}
      error={shownError}
      renderRightIcon={shownError ? undefined : renderRightIcon}
      onFocus={() => setTouched(false)}
      onBlur={() => setTouched(true)}
    />
  );
}
