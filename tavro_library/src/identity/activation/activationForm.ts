/*
 * Describes the form that a customer fills in to activate a SIM: how each field is drawn, how
 * fields are grouped, and which values are accepted. Drawing and checking are separate, so a
 * change to a field often touches both its descriptor and the schema. The table of digit counts is
 * shared by the schema and the error message, which keeps the two in step.
 */
import { object, string } from 'yup';
import {
  buildDigitsPattern,
  ID_NUMBER_ALPHANUMERIC_PATTERN,
  SELF_ACTIVATION_DIGIT_VALIDATION,
} from '../../checkout/identityRules';
import type { Translate } from '../../foundation/configuration/libraryConfig';
import { emailText } from '../../foundation/helpers/formSchemas';
import {
  SelfActivationFieldsEnum as Field,
  SelfActivationFieldsType,
} from '../../foundation/values/activation';

/** Who activates a SIM: whatever a form has asked for. */
export type ActivationForm = Partial<Record<`${Field}`, string>>;

export interface SelfActivationFieldDescriptor {
  /** The key of its label. */
  title: string;
  type: SelfActivationFieldsType;
  /**
   * For drawing only; the schema sets its own required fields, so the two have to be kept alike by
   * hand.
   */
  isRequired: boolean;
  /** It has a fixed number of digits. */
  hasValidation?: boolean;
  /** Of its row, in percent; the whole row when not given. */
  width?: number;
}

export interface SelfActivationFormSection {
  /**
   * Left out for the row of zip code, additional number and unit number, which carries on the
   * address section above it.
   */
  title?: string;
  sectionFields: Field[];
  /** The fields share one line for their errors. */
  sectionWithValidation?: boolean;
}

const { TEXT, NUMBER, DROPDOWN, DATE } = SelfActivationFieldsType;

const TITLES = 'checkout.step.customer.information.input.';

/** Each field as the screens draw it. */
export function getSelfActivationFieldsHelper({
  isEmailRequired = false,
  isRegionRequired = false,
  isRegionDropdown = false,
}: {
  /**
   * These options change only the look: the email's label and mark, the region's mark, and whether
   * the region is a list or free text.
   */
  isEmailRequired?: boolean;
  isRegionRequired?: boolean;
  isRegionDropdown?: boolean;
} = {}): Record<Field, SelfActivationFieldDescriptor> {
  const describe = (title: string, type: SelfActivationFieldsType, isRequired = true) => ({
    title: `${TITLES}${title}`,
    type,
    isRequired,
  });
  // For the fields of a fixed length. The three that share a row take 28, 38 and 28 percent, 94
  // together, which leaves 6 for the gaps.
  const withDigits = (title: string) => ({ ...describe(title, NUMBER), hasValidation: true });
  return {
    [Field.ID_NUMBER]: describe('idNumber', NUMBER),
    [Field.ID_NUMBER_TYPE]: describe('idNumberType', DROPDOWN),
    [Field.BIRTHDATE]: describe('birthdate', DATE),
    [Field.NATIONALITY]: describe('nationality', DROPDOWN),
    [Field.EMAIL]: {
      title: isEmailRequired
        ? 'checkout.steps.deliver.options.email.required.labelInfo'
        : 'checkout.steps.deliver.options.email.labelInfo',
      type: TEXT,
      isRequired: isEmailRequired,
    },
    [Field.REGION]: describe('region', isRegionDropdown ? DROPDOWN : TEXT, isRegionRequired),
    [Field.CITY]: describe('city', TEXT),
    [Field.DISTRICT]: describe('district', TEXT),
    [Field.STREET_NAME]: describe('streetName', TEXT),
    [Field.BUILDING_NUMBER]: withDigits('buildingNumber'),
    [Field.ZIP_CODE]: { ...withDigits('zipCode'), width: 28 },
    [Field.ADDITIONAL_NUMBER]: { ...withDigits('additionalNo'), width: 38 },
    [Field.UNIT_NUMBER]: { ...withDigits('unitNo'), width: 28 },
  };
}

/**
 * A field marked with `hasValidation` needs its count here as well: without one it gets no error
 * message, and `digitsOf` would build its pattern for 0 digits.
 */
const DIGITS: Partial<Record<Field, number>> = {
  [Field.ZIP_CODE]: SELF_ACTIVATION_DIGIT_VALIDATION.zipCodeDigits,
  [Field.ADDITIONAL_NUMBER]: SELF_ACTIVATION_DIGIT_VALIDATION.additionalNumberDigits,
  [Field.UNIT_NUMBER]: SELF_ACTIVATION_DIGIT_VALIDATION.unitNumberDigits,
  [Field.BUILDING_NUMBER]: SELF_ACTIVATION_DIGIT_VALIDATION.buildingNumberDigits,
};

/**
 * The identity number, its type and the birth date are in no section. The schema still requires
 * the first two, so the form's values must get them from elsewhere.
 */
export const getSelfActivationFields = ({
  regionFieldEnabled = false,
}: { regionFieldEnabled?: boolean } = {}): SelfActivationFormSection[] => [
  {
    title: 'checkout.step.customer.information.title.personalInfo',
    sectionFields: [Field.NATIONALITY, Field.EMAIL],
  },
  {
    title: 'checkout.step.customer.information.title.nationalAddress',
    sectionFields: [
      ...(regionFieldEnabled ? [Field.REGION] : []),
      Field.CITY,
      Field.DISTRICT,
      Field.STREET_NAME,
      Field.BUILDING_NUMBER,
    ],
  },
  {
    sectionFields: [Field.ZIP_CODE, Field.ADDITIONAL_NUMBER, Field.UNIT_NUMBER],
    sectionWithValidation: true,
  },
];

/**
 * The 0 only satisfies the type, since DIGITS is partial; the four fields that the schema passes
 * in all have a count.
 */
const digitsOf = (field: Field) =>
  string()
    .matches(buildDigitsPattern(DIGITS[field] ?? 0))
    .required();

/**
 * The flag only adds trimming to the region, which stays optional here. Trimming runs before the
 * check, so a city of nothing but spaces becomes empty and fails as missing. The birth date may be
 * left out, and its format isn't checked.
 */
export const getCustomerInformationValidationSchema = ({
  regionFieldEnabled = false,
}: { regionFieldEnabled?: boolean } = {}) =>
  object({
    [Field.ID_NUMBER]: string().matches(ID_NUMBER_ALPHANUMERIC_PATTERN).required(),
    [Field.ID_NUMBER_TYPE]: string().required(),
    [Field.BIRTHDATE]: string(),
    [Field.NATIONALITY]: string().required(),
    [Field.EMAIL]: emailText(),
    [Field.REGION]: regionFieldEnabled ? string().trim() : string(),
    [Field.CITY]: string().trim().required(),
    [Field.DISTRICT]: string().trim().required(),
    [Field.STREET_NAME]: string().trim().required(),
    [Field.BUILDING_NUMBER]: digitsOf(Field.BUILDING_NUMBER),
    [Field.ZIP_CODE]: digitsOf(Field.ZIP_CODE),
    [Field.ADDITIONAL_NUMBER]: digitsOf(Field.ADDITIONAL_NUMBER),
    [Field.UNIT_NUMBER]: digitsOf(Field.UNIT_NUMBER),
  });

/** The same where the region has to be told. */
export const getSelfActivationValidationSchema = () =>
  getCustomerInformationValidationSchema({ regionFieldEnabled: true }).shape({
    [Field.REGION]: string().trim().required(),
  });

/** Only the fields with a fixed number of digits say what is wrong with them. */
export function resolveSelfActivationInputErrorMessage(field: `${Field}`, translate: Translate) {
  const numDigits = DIGITS[field];
  // Fields such as the city end here with an empty text, so a caller can show the result as it is.
  if (!numDigits) return '';
  // The label is translated first because it becomes part of the translated sentence. The default
  // options will do: they affect only the email and the region, which never get this far.
  const fieldName = translate(getSelfActivationFieldsHelper()[field].title);
  return translate('checkout.step.customer.information.digits.validation', {
    fieldName,
    numDigits,
    count: numDigits,
  });
}
