/*
 * Keeps the values asked of a line's new owner and the yup rules for them. The rules lean on one
 * another: a number is matched against its pattern only once a type is chosen, and the nationality
 * becomes required when the number fits the alphanumeric pattern but not the national one.
 */
import { object, string } from 'yup';
import { ID_NUMBER_ALPHANUMERIC_PATTERN, NATIONAL_ID_PATTERN } from '../checkout/identityRules';

/** What is asked of a line's new owner. */
export enum TOOFieldsEnum {
  ID_NUMBER = 'idNumber',
  ID_NUMBER_TYPE = 'idNumberType',
  PHONE_NUMBER = 'phoneNumber',
  NATIONALITY = 'nationality',
}

/**
 * The keys follow the enum's values, so a new member there doesn't compile until it has an initial
 * value below.
 */
export interface TOOFormValues extends Record<`${TOOFieldsEnum}`, string> {
  phoneNumberIndicative: string;
}

export const TOO_INITIAL_VALUES: Readonly<TOOFormValues> = {
  idNumber: '',
  idNumberType: '',
  nationality: '',
  phoneNumber: '',
  phoneNumberIndicative: '',
};

/** For who is to get the line. Only residents are asked for their nationality. */
export const getTOOValidationSchema = () =>
  object({
    idNumber: string().when('idNumberType', ([type], number) =>
      type
        ? number.matches(ID_NUMBER_ALPHANUMERIC_PATTERN).required()
        : number.test('no-id-without-type', 'ID type is required', (text) => !text),
    ),
    idNumberType: string().required(),
    nationality: string().when('idNumber', ([number], nationality) =>
      ID_NUMBER_ALPHANUMERIC_PATTERN.test(number) && !NATIONAL_ID_PATTERN.test(number)
        ? nationality.required()
        : nationality,
    ),
    phoneNumber: string().required(),
    phoneNumberIndicative: string().required(),
  });
