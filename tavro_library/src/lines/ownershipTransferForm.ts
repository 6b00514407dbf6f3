/** What is asked of a line's new owner. */
export enum TOOFieldsEnum {
  ID_NUMBER = 'idNumber',
  ID_NUMBER_TYPE = 'idNumberType',
  PHONE_NUMBER = 'phoneNumber',
  NATIONALITY = 'nationality',
}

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
