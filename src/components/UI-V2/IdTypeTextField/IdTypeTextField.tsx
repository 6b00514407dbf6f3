import { type ComponentProps } from 'react';
import { BadgeV2 } from '../Badge/Badge';
import { TextField } from '../TextField/TextField';

interface IdTypeTextFieldProps extends ComponentProps<typeof TextField> {
  /** The document that the number belongs to. It gives way to an error. */
  idType?: string | undefined;
}

/** The field for the number of an identity document. */
export const IdTypeTextField = ({ idType, ...field }: IdTypeTextFieldProps) => (
  <TextField
    {...field}
    renderRightIcon={idType && !field.error ? <BadgeV2 value={idType} /> : undefined}
  />
);
