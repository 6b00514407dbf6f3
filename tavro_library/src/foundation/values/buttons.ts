/** Styles of the first-generation button. */
export enum ButtonStyleEnum {
  Primary = 'primary',
  Secondary = 'secondary',
  Tertiary = 'tertiary',
  Quartenary = 'quartenary',
  Link = 'link',
}

/** Kinds of the second-generation button. */
export enum ButtonType {
  Primary = 'primary',
  Secondary = 'secondary',
  Tertiary = 'tertiary',
  Ghost = 'ghost',
}

/** Sizes of the second-generation button. */
export enum ButtonSize {
  XL = 0,
  Large = 1,
  Medium = 2,
  Small = 3,
}
