import { object, string } from 'yup';

/** An address that mail can reach: the rule of the package also takes "a@b". */
export const emailText = () =>
  string()
    .email()
    .matches(/\.[^.]{2,}$/, { excludeEmptyString: true });

export const getCustomerEmailValidationSchema = () => object({ email: emailText().required() });

/** The form for another number to reach whoever gives their line away. */
export const getTOOEligibilityConfirmedSchema = () =>
  object({ phoneNumber: string().required(), phoneNumberIndicative: string().required() });

const SERIAL_ERROR = 'simSelfActivation.simSerialNumber.error';

/** A serial number stays a text: it has more digits than a number can hold. */
export const simSelfActivationValidationSchema = object({
  simSerialNumber: string()
    .trim()
    .required(SERIAL_ERROR)
    .matches(/^[0-9]+$/, SERIAL_ERROR),
});
