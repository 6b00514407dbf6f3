import { object, string } from 'yup';
import type { DeliveryAddressRecord } from '../catalogue/cartUpdateRecords';
import type { CheckoutSummary } from '../checkout/checkoutSummary';
import { SAUDI_MOBILE_REGEX } from '../foundation/helpers/phoneNumbers';
import { EMAIL_REGEX } from '../foundation/helpers/textChecks';

export enum DeliveryDetailsFormFieldsEnum {
  ContactName = 'contactName',
  PhoneNumber = 'phoneNumber',
  AdditionalInfo = 'additionalInfo',
  EmailAddress = 'emailAddress',
  AgentReferralCode = 'agentReferralCode',
}

export enum DeliveryDetailsFormFieldsTypeEnum {
  Phone = 'phone',
  Text = 'text',
  TextArea = 'textarea',
}

const Field = DeliveryDetailsFormFieldsEnum;
const Type = DeliveryDetailsFormFieldsTypeEnum;

/** Whom to ask for at the door. Only the number has to be known. */
export type DeliveryDetailsForm = { phoneNumber: string } & Partial<
  Record<`${DeliveryDetailsFormFieldsEnum}`, string>
>;

export const getDeliveryDetailsFormFields = ({
  enableEmailAddress,
  showAgentReferralCode,
}: {
  enableEmailAddress: boolean;
  showAgentReferralCode: boolean;
}): DeliveryDetailsFormFieldsEnum[] => [
  Field.ContactName,
  Field.PhoneNumber,
  ...(enableEmailAddress ? [Field.EmailAddress] : []),
  ...(showAgentReferralCode ? [Field.AgentReferralCode] : []),
  Field.AdditionalInfo,
];

/**
 * What the form sends takes the place of all that the order knows, so it begins with what was said before.
 * How to find one address says nothing of another.
 */
export function getDeliveryDetailsFormInitialValues({
  phoneNumber,
  checkoutSummary,
  sentDetails,
  address,
}: {
  phoneNumber: string;
  checkoutSummary?: CheckoutSummary;
  /** What was typed last, where the order may not know it. */
  sentDetails?: DeliveryAddressRecord | undefined;
  /** The one that was chosen now. */
  address?: string | undefined;
}): DeliveryDetailsForm {
  const earlier = sentDetails ?? checkoutSummary?.deliveryDetails?.address ?? {};
  return {
    additionalInfo: (earlier.address === address && earlier.additionalInfo) || '',
    contactName: earlier.contactName ?? '',
    emailAddress: earlier.emailAddress ?? '',
    phoneNumber: sentDetails?.phoneNumber ?? phoneNumber,
    agentReferralCode: earlier.agentReferralCode ?? '',
  };
}

/** How a field is drawn; its texts are keys. */
export interface DeliveryDetailsFieldHelper {
  title: string;
  type: DeliveryDetailsFormFieldsTypeEnum;
  /** In percent of the row, which it fills where nothing is said. */
  width?: number;
  placeholder?: string;
  info?: string;
  error?: string;
}

export const DELIVERY_DETAILS_FORM_FIELDS_HELPER: Readonly<
  Record<DeliveryDetailsFormFieldsEnum, DeliveryDetailsFieldHelper>
> = {
  [Field.ContactName]: {
    title: 'checkout.steps.deliver.options.contact.labelName',
    type: Type.Text,
  },
  [Field.PhoneNumber]: {
    title: 'checkout.steps.deliver.options.contact.labelPhone',
    type: Type.Phone,
    width: 50,
  },
  [Field.AdditionalInfo]: {
    title: 'checkout.steps.deliver.options.contact.infoTitle',
    type: Type.TextArea,
    placeholder: 'checkout.steps.deliver.options.contact.labelInfo',
  },
  [Field.EmailAddress]: {
    title: 'checkout.steps.deliver.options.email.labelInfo',
    type: Type.Text,
    width: 50,
    info: 'checkout.delivery.subSteps.deliveryDetails.form.email.info',
    error: 'checkout.steps.deliver.options.email.error',
  },
  [Field.AgentReferralCode]: {
    title: 'checkout.steps.deliver.options.agentCode.title',
    type: Type.Phone,
    placeholder: 'checkout.steps.deliver.options.agentCode.labelInfo',
    error: 'checkout.steps.deliver.options.agentCode.error',
  },
};

/** An agent's referral code is the agent's mobile number. */
export const DELIVERY_DETAILS_FORM_VALIDATION = object({
  contactName: string(),
  phoneNumber: string().required().matches(SAUDI_MOBILE_REGEX),
  additionalInfo: string(),
  emailAddress: string().matches(EMAIL_REGEX, { excludeEmptyString: true }),
  agentReferralCode: string().matches(SAUDI_MOBILE_REGEX, { excludeEmptyString: true }),
});
