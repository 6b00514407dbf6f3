/*
 * Builds everything a complaint form needs from the chosen kind of complaint: the sections to
 * draw, the values to begin with, the yup schema, and the filter for what survives a change of
 * kind. The variable fields get their key from complaintFieldIdFromPath in the layout, the values
 * and the schema alike, so the three only fit together while that key is the same. Form values are
 * strings, which is why the switch for a delegate is compared with 'true' and 'false'. Layout and
 * schema both read the current delegate, so they have to be built again when it changes.
 */
import { type AnySchema, date, number, object, string } from 'yup';
import type { TicketReferenceEntry } from '../foundation/calls/troubleTicket';
import { startOfDay } from '../foundation/helpers/dates';
import {
  CreateComplaintFieldsEnum as Field,
  CreateComplaintInputType,
  CreateComplaintServerFieldType,
} from '../foundation/values/complaints';
import {
  COMPLAINT_SITE_COORDINATES_FIELD,
  complaintFieldIdFromPath,
  type ComplaintVariableField,
  getComplaintFieldInitialValue,
  isComplaintLocationField,
} from './complaintFields';

/**
 * In the first layer an entry's value serves as the id, and the label replaces it as the name only
 * if labels are asked for and the label is not empty. An entry without a value gets an empty id.
 */
export interface ComplaintTypeOption {
  id: string;
  name: string;
  areaCode?: string;
}

/**
 * Whether a variable field is required depends on which of the two lists holds it, not on the
 * field itself.
 */
export interface ComplaintSubTypeOption {
  id: string;
  name: string;
  subAreaCode?: string;
  mandatoryFields: ComplaintVariableField[];
  optionalFields: ComplaintVariableField[];
}

/** The fixed fields, and those of the kind of complaint under their own names. */
export type ComplaintFormValues = Record<string, string>;

/** How a form draws a field. */
export interface ComplaintFormField {
  /**
   * Doubles as the key of the field's value and of its rule in the schema.
   */
  id: string;
  /** The key of its name. */
  title: string;
  /** How many of the four columns it takes. */
  columnRows: number;
  type: CreateComplaintInputType;
  required: boolean;
  disabled?: boolean;
  /**
   * Set for variable fields only; it tells where in the ticket the value belongs.
   */
  path?: string;
  associatedFields?: string[];
}

export interface ComplaintFormSection {
  sectionFields: ComplaintFormField[];
}

const { INPUT, PHONE, SWITCH, DROPDOWN, DOCUMENT, DATE, NUMBER_INPUT } = CreateComplaintInputType;

function mapComplaintFieldInputType({
  fieldType,
  allowedValues,
}: Pick<ComplaintVariableField, 'fieldType' | 'allowedValues'>) {
  // The server's type goes before the allowed values: a number with a list of allowed values still
  // becomes a number input. Only the remaining types turn into a dropdown, and only if that list
  // is not empty.
  switch (fieldType) {
    case CreateComplaintServerFieldType.DOCUMENT:
      return DOCUMENT;
    case CreateComplaintServerFieldType.DATE:
      return DATE;
    case CreateComplaintServerFieldType.NUMBER:
      return NUMBER_INPUT;
    default:
      return allowedValues?.length ? DROPDOWN : INPUT;
  }
}

function buildComplaintVariableField(
  field: ComplaintVariableField,
  required: boolean,
): ComplaintFormField[] {
  const { path } = field;
  const id = complaintFieldIdFromPath(path);
  const described = {
    id,
    title: `complaints.create.${id}`,
    columnRows: 1,
    type: mapComplaintFieldInputType(field),
    required,
    path,
    disabled: isComplaintLocationField(id),
  };
  // The map is put in front of the first coordinate and takes over its path and whether it is
  // required. Its own id gets neither an initial value nor a rule here, as those are made from the
  // fields of the kind of complaint alone.
  return id === 'locationX'
    ? [{ ...COMPLAINT_SITE_COORDINATES_FIELD, path, required }, described]
    : [described];
}

const buildComplaintVariableFields = (subType?: ComplaintSubTypeOption) => [
  ...(subType?.mandatoryFields ?? []).flatMap((field) => buildComplaintVariableField(field, true)),
  ...(subType?.optionalFields ?? []).flatMap((field) => buildComplaintVariableField(field, false)),
];

/** Who complains, about what, and what they say to it. */
export function createComplaintFormHelper(
  { delegate }: ComplaintFormValues,
  subType?: ComplaintSubTypeOption,
  isAlternativeContactEnabled = false,
): ComplaintFormSection[] {
  // The extra properties are spread last, so they win over the defaults of one column, required
  // and enabled.
  const describe = (
    id: Field,
    name: string,
    type: CreateComplaintInputType,
    more: Partial<ComplaintFormField> = {},
  ) => ({
    id,
    title: `complaints.create.${name}`,
    columnRows: 1,
    type,
    required: true,
    disabled: false,
    ...more,
  });
  // With delegate 'true' the delegation number is required and open; with 'false' it is optional
  // and disabled.
  return [
    {
      sectionFields: [
        describe(Field.FULL_NAME, 'fullName', INPUT, { columnRows: 2 }),
        describe(Field.ID_TYPE, 'idType', INPUT, { disabled: true }),
        describe(Field.ID_NUMBER, 'idNumber', NUMBER_INPUT, { disabled: true }),
        describe(Field.PHONENUMBER, 'contactNumber', PHONE),
        ...(isAlternativeContactEnabled
          ? [
              describe(Field.ALTERNATE_PHONENUMBER, 'alternateContactNumber', PHONE, {
                required: false,
              }),
            ]
          : []),
        describe(Field.DELEGATE, 'delegate', SWITCH),
        describe(Field.DELEGATION_NUMBER, 'delegationNumber', NUMBER_INPUT, {
          required: delegate === 'true',
          disabled: delegate === 'false',
        }),
      ],
    },
    {
      sectionFields: [
        describe(Field.COMPLAINT_TYPE, 'complaintType', DROPDOWN, { columnRows: 2 }),
        describe(Field.COMPLAINT_SUB_TYPE, 'complaintSubType', DROPDOWN, { columnRows: 2 }),
        ...buildComplaintVariableFields(subType),
      ],
    },
    {
      sectionFields: [
        describe(Field.ISSUE_NUMBER, 'issueNumber', NUMBER_INPUT, { disabled: true }),
        describe(Field.USER_COMMENTS, 'userComments', INPUT, { columnRows: 3 }),
      ],
    },
  ];
}

const listVariableFields = (subType?: ComplaintSubTypeOption) => [
  ...(subType?.mandatoryFields ?? []),
  ...(subType?.optionalFields ?? []),
];

/**
 * An unknown kind of complaint gives an empty object, so spreading the result adds nothing.
 */
export const getInitialValuesFromVariableFields = (
  subType?: ComplaintSubTypeOption,
): ComplaintFormValues =>
  Object.fromEntries(
    listVariableFields(subType).map(({ path, fieldType }) => [
      complaintFieldIdFromPath(path),
      getComplaintFieldInitialValue(fieldType),
    ]),
  );

/** For who complains about a line of theirs. */
export const CREATE_COMPLAINT_INITIAL_VALUES = (
  { idNumber, idType, serviceNumber }: Record<'idNumber' | 'idType' | 'serviceNumber', string>,
  subType?: ComplaintSubTypeOption,
): ComplaintFormValues => ({
  fullname: '',
  idType,
  idNumber,
  phoneNumber: '',
  phoneNumberIndicative: '',
  alternatePhoneNumber: '',
  alternatePhoneNumberIndicative: '',
  delegate: 'false',
  delegationNumber: '',
  complaintType: '',
  complaintSubType: '',
  areaCode: '',
  subAreaCode: '',
  issueNumber: serviceNumber,
  userComments: '',
  ...getInitialValuesFromVariableFields(subType),
});

/**
 * Trimming comes before the check, so a text of blanks alone counts as empty and fails.
 */
const COMPLAINT_REQUIRED_TEXT_SCHEMA = string().trim().required();

/** Up to today, also where the page stays open overnight. */
const buildDateSchema = () =>
  date()
    .transform((entered: Date) => startOfDay(entered))
    .max(startOfDay(new Date()))
    .required();

/** An empty field holds no number, which only some may do. */
const POSITIVE_NUMBER_SCHEMA = number()
  .transform((entered: number, text: unknown) => (text === '' ? undefined : entered))
  .min(0);

function buildComplaintFieldSchema(
  fieldType: `${CreateComplaintServerFieldType}`,
  isMandatory: boolean,
): AnySchema {
  // A date schema is made anew on each call because its upper bound is the current day. This
  // returns before isMandatory is read, so a date is required in either list.
  if (fieldType === CreateComplaintServerFieldType.DATE) return buildDateSchema();
  // The number schema is shared, which works because yup's methods return a new schema and leave
  // the old one as it was. It turns '' into undefined, which passes unless required; '0' passes,
  // '-1' fails the minimum and 'x' is no number.
  const schema =
    fieldType === CreateComplaintServerFieldType.NUMBER ? POSITIVE_NUMBER_SCHEMA : string();
  return isMandatory ? schema.required() : schema;
}

export function createComplaintValidationSchema(
  { delegate }: ComplaintFormValues,
  subType?: ComplaintSubTypeOption,
) {
  // The lookup in the mandatory list goes by identity. It works because listVariableFields passes
  // on the same objects; copying them there would make each field optional.
  const variableFields = listVariableFields(subType).map((field) => [
    complaintFieldIdFromPath(field.path),
    buildComplaintFieldSchema(field.fieldType, subType?.mandatoryFields.includes(field) ?? false),
  ]);
  // The variable rules come last and replace a fixed rule of the same name. The alternate number
  // has no fixed rule, and yup lets keys without one through.
  return object({
    fullname: COMPLAINT_REQUIRED_TEXT_SCHEMA,
    idType: COMPLAINT_REQUIRED_TEXT_SCHEMA,
    idNumber: POSITIVE_NUMBER_SCHEMA.required(),
    phoneNumber: string().required(),
    phoneNumberIndicative: string().required(),
    delegate: COMPLAINT_REQUIRED_TEXT_SCHEMA,
    delegationNumber:
      delegate === 'true' ? POSITIVE_NUMBER_SCHEMA.required() : POSITIVE_NUMBER_SCHEMA,
    complaintType: string().required(),
    complaintSubType: string().required(),
    areaCode: string().required(),
    subAreaCode: string().required(),
    issueNumber: POSITIVE_NUMBER_SCHEMA.required(),
    userComments: COMPLAINT_REQUIRED_TEXT_SCHEMA,
    ...Object.fromEntries(variableFields),
  });
}

/**
 * Names of fixed fields that outlive a change of kind. A new fixed field that is missing here
 * loses its value as soon as another kind is chosen.
 */
const KEPT_FIELDS: readonly string[] = [
  ...Object.values(Field),
  'phoneNumberIndicative',
  'areaCode',
  'subAreaCode',
];

/**
 * Returns a new object and leaves the given one alone; names the record lacks are not added.
 */
const keep = <Value>(record: Record<string, Value>, names: readonly string[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => names.includes(name)));

/** Which fields count as touched once the complaint is of another kind. */
export const handleTouchOnFieldsOnSubTypeChange = <Value>(touched: Record<string, Value>) =>
  keep(touched, KEPT_FIELDS);

/** What of the form stays once the complaint is of another kind. */
export const untouchableFieldsOnSubTypeChange = <Value>(values: Record<string, Value>) =>
  keep(values, [...KEPT_FIELDS, 'alternatePhoneNumberIndicative']);

/** The kinds of complaint to begin with; those below are there once one is chosen. */
export const mapComplaintLayers = (entry?: TicketReferenceEntry, useLabels = false) => ({
  firstLayer: (entry?.relatedEntity ?? []).map(
    ({ value = '', label, areaCode }): ComplaintTypeOption => ({
      id: value,
      name: (useLabels && label) || value,
      areaCode,
    }),
  ),
  secondLayer: [] as ComplaintSubTypeOption[],
});
