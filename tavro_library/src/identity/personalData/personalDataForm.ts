/*
 * Describes the personal data form: which fields a screen shows, how each is drawn, what it holds
 * at first and when it is valid. Labels and the required mark come from the activation form's
 * helper, and the digit counts from the shared identity rules. Those counts feed both the field
 * descriptors and the full address schema, so input length and validation agree. The eSIM swap has
 * its own sections, initial values and schema, but keeps the same form shape with the address
 * fields left empty.
 */
import { object, string } from 'yup';
import {
  buildDigitsPattern,
  ID_NUMBER_ALPHANUMERIC_PATTERN,
  PersonalDataFieldsEnum as Field,
  PersonalDataFieldsType,
  SELF_ACTIVATION_DIGIT_VALIDATION,
} from '../../checkout/identityRules';
import { getConfigs } from '../../foundation/configuration/configs';
import { emailText } from '../../foundation/helpers/formSchemas';
import { SelfActivationFieldsEnum } from '../../foundation/values/activation';
import { DEFAULT_SAUDI_COUNTRY_ID } from '../../foundation/values/nationalities';
import {
  getSelfActivationFieldsHelper,
  resolveSelfActivationInputErrorMessage,
} from '../activation/activationForm';

/** The customer's address and nationality, as typed. */
export type PersonalDataForm = Record<Field, string>;

export interface PersonalDataFieldDescriptor {
  /** The key of its label. */
  title: string;
  type: PersonalDataFieldsType;
  isRequired: boolean;
  /** It has a fixed number of digits. */
  hasValidation?: boolean;
  /** Of its row, in percent; the whole row when not given. */
  width?: number;
  maxLength?: number;
  isDisabled?: boolean;
}

/**
 * A titled group of fields, drawn in the order of the array.
 */
export interface PersonalDataFormSection {
  title: string;
  sectionFields: { id: Field; helperData: PersonalDataFieldDescriptor }[];
}

const { TEXT, NUMBER, DROPDOWN } = PersonalDataFieldsType;
const { zipCodeDigits, buildingNumberDigits, additionalNumberDigits, unitNumberDigits } =
  SELF_ACTIVATION_DIGIT_VALIDATION;

/**
 * A field listed here is drawn as a half-width number input of that length; the schema names its
 * count separately, so a new entry needs a rule there too.
 */
const DIGITS: Partial<Record<Field, number>> = {
  [Field.BUILDING_NUMBER]: buildingNumberDigits,
  [Field.ZIP_CODE]: zipCodeDigits,
  [Field.ADDITIONAL_NUMBER]: additionalNumberDigits,
  [Field.UNIT_NUMBER]: unitNumberDigits,
};

/** Each field as the screens draw it; they have their names in common with the activation's. */
export function getPersonalDataFieldsHelper(isEmailRequired = false) {
  const named = getSelfActivationFieldsHelper({ isEmailRequired });
  const describe = (field: Field): PersonalDataFieldDescriptor => {
    // Works only while every field here has an entry of the same name in the activation helper;
    // one without it would throw on destructuring.
    const { title, isRequired } = named[field];
    const maxLength = DIGITS[field];
    // The building number, for example, has 4 digits: it becomes a number input of at most 4
    // characters that takes half a row. Fields without a count fall through to the plain
    // descriptor, which has no width and so fills the row.
    if (maxLength)
      return { title, isRequired, type: NUMBER, hasValidation: true, width: 50, maxLength };
    return { title, isRequired, type: field === Field.NATIONALITY ? DROPDOWN : TEXT };
  };
  // Object.fromEntries loses the key type. The cast holds because the entries are made from all
  // values of the enum.
  return Object.fromEntries(
    Object.values(Field).map((field) => [field, describe(field)]),
  ) as Record<Field, PersonalDataFieldDescriptor>;
}

/**
 * Keeps the order of the ids it is given, which is the order on the screen.
 */
export const toPersonalDataSectionFields = (
  fields: readonly Field[],
  helper: Record<Field, PersonalDataFieldDescriptor>,
) => fields.map((id) => ({ id, helperData: helper[id] }));

/**
 * The helper is called without an argument, so the email is described as optional, in line with
 * the full schema, which takes an empty one.
 */
export function getPersonalDataFields(): PersonalDataFormSection[] {
  const helper = getPersonalDataFieldsHelper();
  return [
    {
      title: 'checkout.v2.steps.personalData.form.section.nationalAddress',
      sectionFields: toPersonalDataSectionFields(
        [
          Field.CITY,
          Field.DISTRICT,
          Field.STREET_NAME,
          Field.BUILDING_NUMBER,
          Field.ZIP_CODE,
          Field.ADDITIONAL_NUMBER,
          Field.UNIT_NUMBER,
        ],
        helper,
      ),
    },
    {
      title: 'checkout.v2.steps.personalData.form.section.personalData',
      sectionFields: toPersonalDataSectionFields([Field.NATIONALITY, Field.EMAIL], helper),
    },
  ];
}

/** What is asked for when a line gets an eSIM in place of its SIM. */
export const getPersonalDataSimSwapFields = (includeEmail: boolean): PersonalDataFormSection[] => [
  {
    title: 'checkout.step.customer.information.title.personalInfo',
    sectionFields: toPersonalDataSectionFields(
      [Field.NATIONALITY, ...(includeEmail ? [Field.EMAIL] : [])],
      getPersonalDataFieldsHelper(includeEmail),
    ),
  },
];

/**
 * Shared by all forms that start empty, hence read-only; the eSIM swap spreads it into a new
 * object before it sets a nationality.
 */
export const PERSONAL_DATA_INITIAL_VALUES: Readonly<PersonalDataForm> = {
  [Field.NATIONALITY]: '',
  [Field.EMAIL]: '',
  [Field.CITY]: '',
  [Field.DISTRICT]: '',
  [Field.STREET_NAME]: '',
  [Field.BUILDING_NUMBER]: '',
  [Field.ZIP_CODE]: '',
  [Field.ADDITIONAL_NUMBER]: '',
  [Field.UNIT_NUMBER]: '',
};

/** The e-mail is empty at first, whether it is asked for or not. */
export const getPersonalDataEsimSwapInitialValues = ({
  isSaudiNational,
}: {
  includeEmail?: boolean;
  isSaudiNational: boolean;
}): PersonalDataForm => ({
  ...PERSONAL_DATA_INITIAL_VALUES,
  ...(isSaudiNational && { [Field.NATIONALITY]: DEFAULT_SAUDI_COUNTRY_ID }),
});

/**
 * Takes an empty string but not undefined, so a form has to carry the key even for a field it
 * doesn't show.
 */
const anyText = string().defined();
/**
 * Trimming comes before the check, so a value of blanks counts as empty and is refused.
 */
const requiredText = string().trim().required();
/**
 * Exactly this many digits: with 4, "1234" passes while "123" and "12345" fail.
 */
const digits = (count: number) => string().matches(buildDigitsPattern(count)).required();

/**
 * The email may stay empty, but one that is typed has to be well formed: "noura" is refused.
 */
export const getPersonalDataValidationSchema = () =>
  object({
    [Field.NATIONALITY]: string().required(),
    [Field.EMAIL]: emailText().defined(),
    [Field.CITY]: requiredText,
    [Field.DISTRICT]: requiredText,
    [Field.STREET_NAME]: requiredText,
    [Field.BUILDING_NUMBER]: digits(buildingNumberDigits),
    [Field.ZIP_CODE]: digits(zipCodeDigits),
    [Field.ADDITIONAL_NUMBER]: digits(additionalNumberDigits),
    [Field.UNIT_NUMBER]: digits(unitNumberDigits),
  });

/**
 * The address isn't asked for here, so its fields pass when empty. Give includeEmail the same
 * value as for the section fields: if only the schema has it true, an email that isn't on the
 * screen blocks the form.
 */
export const getPersonalDataEsimSwapValidationSchema = (includeEmail: boolean) =>
  object({
    [Field.NATIONALITY]: string().required(),
    [Field.EMAIL]: includeEmail ? emailText().required() : anyText,
    [Field.CITY]: anyText,
    [Field.DISTRICT]: anyText,
    [Field.STREET_NAME]: anyText,
    [Field.BUILDING_NUMBER]: anyText,
    [Field.ZIP_CODE]: anyText,
    [Field.ADDITIONAL_NUMBER]: anyText,
    [Field.UNIT_NUMBER]: anyText,
  });

/** The same in the first checkout, whose form holds the identity too. */
export const getCustomerInformationESimSwapValidationSchema = (emailRequired = false) =>
  object({
    [SelfActivationFieldsEnum.ID_NUMBER]: string()
      .matches(ID_NUMBER_ALPHANUMERIC_PATTERN)
      .required(),
    [SelfActivationFieldsEnum.ID_NUMBER_TYPE]: string().required(),
    [SelfActivationFieldsEnum.NATIONALITY]: string().required(),
    [SelfActivationFieldsEnum.EMAIL]: emailRequired ? emailText().required() : string(),
  });

/** Only the fields with a fixed number of digits say what is wrong with them. */
export const resolvePersonalDataInputErrorMessage = (field: Field) =>
  resolveSelfActivationInputErrorMessage(field, getConfigs().translate);
