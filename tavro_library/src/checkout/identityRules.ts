import { SelfActivationFieldsEnum } from '../foundation/values/activation';

/** Identity documents that the app knows the numbers of. */
export enum IdTypeEnum {
  SAUDI = 'saudi',
  IQAMA = 'iqama',
}

export const NATIONAL_ID_PATTERN = /^[1]\d{9}$/;
export const IQAMA_PATTERN = /^[2]\d{9}$/;

/**
 * How the servers name the documents. The `id` is also the first digit of each number; the other one
 * goes to the register of addresses.
 */
export const defaultTypeIdentifiers = {
  [IdTypeEnum.SAUDI]: { id: '1', addressDetailsId: 'NATIONAL_ID' },
  [IdTypeEnum.IQAMA]: { id: '2', addressDetailsId: 'IQAMA' },
} as const;

export interface IdTypeEntry {
  id: string;
  title?: string;
  /** A whole number; the highest comes first. */
  sortWeight?: string;
}

const sortIdTypes = (types: readonly IdTypeEntry[]) =>
  [...types].sort(
    (first, second) =>
      Number.parseInt(second.sortWeight ?? '0', 10) - Number.parseInt(first.sortWeight ?? '0', 10),
  );

export const mapIdTypeOptions = (types: readonly IdTypeEntry[]) =>
  sortIdTypes(types).map(({ id, title = '' }) => ({ id, label: title }));

export const mapIdTypeNamedOptions = (types: readonly IdTypeEntry[]) =>
  sortIdTypes(types).map(({ id, title = '' }) => ({ id, name: title }));

export enum PersonalDataFieldsEnum {
  NATIONALITY = 'nationality',
  EMAIL = 'emailAddress',
  CITY = 'city',
  DISTRICT = 'district',
  STREET_NAME = 'streetName',
  BUILDING_NUMBER = 'buildingNumber',
  ZIP_CODE = 'zipCode',
  ADDITIONAL_NUMBER = 'additionalNumber',
  UNIT_NUMBER = 'unitNumber',
}

export enum PersonalDataFieldsType {
  TEXT = 'TEXT',
  NUMBER = 'NUMBER',
  DROPDOWN = 'DROPDOWN',
}

export const SELF_ACTIVATION_INITIAL_VALUES = Object.fromEntries(
  Object.values(SelfActivationFieldsEnum).map((field) => [field, '']),
) as Record<SelfActivationFieldsEnum, string>;

/** How many digits the fields of identities and national addresses have. */
export const SELF_ACTIVATION_DIGIT_VALIDATION = {
  idNumberDigits: 10,
  zipCodeDigits: 5,
  additionalNumberDigits: 4,
  unitNumberDigits: 4,
  buildingNumberDigits: 4,
} as const;

export const buildDigitsPattern = (count: number) => new RegExp(`^[0-9]{${count}}$`);

export const ID_NUMBER_DIGITS_PATTERN = buildDigitsPattern(
  SELF_ACTIVATION_DIGIT_VALIDATION.idNumberDigits,
);

export const ID_NUMBER_ALPHANUMERIC_PATTERN = /^[A-Za-z0-9]{10}$/;

/** Day, month and year in either calendar, with "-" or "/" between them. */
export const buildDayMonthYearPattern = () =>
  /^(?:0?[1-9]|[12][0-9]|3[01])[-/](?:0?[1-9]|1[0-2])[-/][12][0-9]{3}$/;
