import {
  isEmailValid,
  isValidMobileNumber,
  type CheckoutManager,
  type DeliveryMethodOption,
  type UserSession,
} from 'tavro_library';
import { object, string } from 'yup';
import { joinPhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';

/** How a purchase comes, and whom to ask for at the door. */
export interface DeliveryContact {
  deliveryMethodId: string;
  contactName: string;
  phoneNumber: string;
  /** The calling code, where the number is typed without it. */
  phoneNumberIndicative: string;
  additionalInfo: string;
  emailAddress: string;
}

/** Only whether a rule is kept matters: the form has no place for what it would say. */
export const generateFormValidationSchema = ({
  validateSaudi,
  emailAddressEnabled,
}: {
  validateSaudi: boolean;
  emailAddressEnabled: boolean;
}) =>
  object({
    deliveryMethodId: string().required(),
    contactName: string().defined(),
    phoneNumber: string()
      .required()
      .min(9)
      .max(14)
      .test((number) => isValidMobileNumber(number, validateSaudi)),
    phoneNumberIndicative: string().defined(),
    additionalInfo: string().defined(),
    emailAddress: string()
      .defined()
      .test((text) => !emailAddressEnabled || !text || isEmailValid(text)),
  });

interface Known {
  session: Pick<UserSession, 'isUserAuthenticated' | 'msisdn'>;
  /** The number that this checkout knows already. */
  userPhoneNumber: string;
}

const getKnownNumber = ({ session, userPhoneNumber }: Known) =>
  session.isUserAuthenticated ? session.msisdn : userPhoneNumber;

/** What was submitted before, if the step is done; else the number that there is. */
export function getDeliveryToAddressInitialValues({
  submitted = {},
  availableDeliveryMethods: [method],
  ...known
}: Known & {
  submitted?: NonNullable<NonNullable<CheckoutManager['summary']>['deliveryDetails']>['address'];
  availableDeliveryMethods: readonly DeliveryMethodOption[];
}): DeliveryContact {
  const {
    deliveryMethodId = method?.id ?? '',
    contactName = '',
    phoneNumber = method?.deliveryInformation?.phoneNumber ?? getKnownNumber(known),
    additionalInfo = '',
    emailAddress = '',
  } = submitted;
  return {
    deliveryMethodId,
    contactName,
    phoneNumber,
    phoneNumberIndicative: '',
    additionalInfo,
    emailAddress,
  };
}

export const getFullNumber = ({ phoneNumber, phoneNumberIndicative }: DeliveryContact) =>
  joinPhoneNumber({ number: phoneNumber, indicative: phoneNumberIndicative });

/** The buyer's own number needs no code. */
export const verifyNumber = (form: DeliveryContact, known: Known) =>
  getFullNumber(form) === getKnownNumber(known);
