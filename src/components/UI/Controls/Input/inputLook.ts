import { type Theme } from '../../../../theme';

/** The look of a field. */
export enum InputVariants {
  /** A line below. */
  REGULAR,
  /** A border all around. */
  OUTLINED,
  SIMPLE,
  /** Leaves room for an action beside it. */
  SIDE_ACTION,
}

/** The validation status, which colours the field and does nothing else. */
export enum InputStatus {
  Initial,
  Complete,
  Valid,
  Invalid,
  Disable,
}

const borders: Partial<Record<InputStatus, 'complete' | 'error'>> = {
  [InputStatus.Complete]: 'complete',
  [InputStatus.Valid]: 'complete',
  [InputStatus.Invalid]: 'error',
};

const texts: Partial<Record<InputStatus, 'valid' | 'invalid' | 'disable'>> = {
  [InputStatus.Valid]: 'valid',
  [InputStatus.Invalid]: 'invalid',
  [InputStatus.Disable]: 'disable',
};

interface InputLook {
  value?: string | undefined;
  inputStatus?: InputStatus | undefined;
  theme: Theme;
}

export const getBorderColor = ({ value, inputStatus, theme }: InputLook): string =>
  theme.input.border[borders[inputStatus ?? InputStatus.Initial] ?? (value ? 'typing' : 'empty')];

export const getTextColor = ({ inputStatus, theme }: Omit<InputLook, 'value'>): string =>
  theme.input.text[texts[inputStatus ?? InputStatus.Initial] ?? 'default'];
