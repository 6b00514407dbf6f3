/*
 * Wraps TextField so that a mistake is shown only after the field was left.
 */
import type { ComponentProps } from 'react';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';

interface FormFieldProps extends ComponentProps<typeof TextField> {
  title: string;
  /** Nobody is told of a mistake before the field was left. */
  error: string | undefined;
}

export function FormField({ title, error, renderRightIcon, ...field }: FormFieldProps) {
  // Each FormField has its own hook state, so one fixed key is enough.
  const { hasLeft, follow } = useLeftFields<'field'>();
  // Rules the icon too: a shown error takes the right icon away.
  const shownError = hasLeft('field') ? error : undefined;
  return (
    <TextField
      {...field}
      {...follow('field')}
      size={TextFieldSizeEnum.Large}
      title={title}
      placeholder={title}
      autoCorrect={false}
      error={shownError}
      renderRightIcon={shownError ? undefined : renderRightIcon}
    />
  );
}
