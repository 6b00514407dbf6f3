/*
 * Holds which further fields a complaint needs for its kind, and derives from each field's path
 * the id that a form can use for it. The tables are built once, with translation keys for labels;
 * getSubTypeFields looks up a kind and returns copies with translated labels. A path does double
 * duty: it says where the answer goes in the ticket, and its last step gives the id. So changing a
 * path here also changes the id, which the map field relies on for the location.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  CreateComplaintInputType,
  CreateComplaintServerFieldType,
} from '../foundation/values/complaints';

export interface ComplaintAllowedValue {
  value: string;
  /**
   * A translation key in the tables below, and the translated words in what getSubTypeFields
   * returns.
   */
  label: string;
}

/** What the regulator asks beside the rest when a complaint is of some kind. */
export interface ComplaintVariableField {
  /** Where in the ticket the answer goes, as "$.characteristic[*].amount[name = discount]". */
  path: string;
  fieldType: `${CreateComplaintServerFieldType}`;
  /** Nothing when anything can be written. */
  allowedValues: ComplaintAllowedValue[] | null;
}

const buildComplaintServerField = (
  path: string,
  fieldType: CreateComplaintServerFieldType,
  allowedValues: ComplaintAllowedValue[] | null = null,
): ComplaintVariableField => ({ path, fieldType, allowedValues });

/** The key and the value of "name = discount]". */
function splitComplaintSelector(selector: string): [key: string, value: string] {
  // All spaces and closing brackets go before the split, so "name = discount]" gives "name" and
  // "discount". A value of several words would be run together, and without "=" the value is
  // empty.
  const [key = '', value = ''] = selector.replace(/[\s\]]/g, '').split('=');
  return [key, value];
}

/** The last step of a path, and the list entry that it belongs to. */
export function readComplaintLeaf(path: string) {
  // For "$.characteristic[*].amount[name = discount]" the last step is "amount[name = discount]",
  // which gives the name "amount" and the selector "name", "discount". "$.cardNumber" has no
  // selector. As the path is cut at its dots, a selector must not contain one.
  const [name = '', selector] = (path.split('.').at(-1) ?? '').split('[');
  return { name, selector: selector === undefined ? undefined : splitComplaintSelector(selector) };
}

/** "discountAmount" for "$.characteristic[*].amount[name = discount]". */
export function complaintFieldIdFromPath(path: string) {
  const { name, selector } = readComplaintLeaf(path);
  return selector ? selector[1] + name.charAt(0).toUpperCase() + name.slice(1) : name;
}

/** They are filled in on the map. */
export const isComplaintLocationField = (id: string) => id === 'locationX' || id === 'locationY';

/**
 * Dates start at the moment of the call, as ISO text in UTC, and all other types start empty.
 */
export const getComplaintFieldInitialValue = (fieldType: `${CreateComplaintServerFieldType}`) =>
  fieldType === CreateComplaintServerFieldType.DATE ? new Date().toISOString() : '';

/** Stands before the place that it fills in. */
export const COMPLAINT_SITE_COORDINATES_FIELD = {
  id: 'siteCoordinates',
  title: 'complaints.create.siteCoordinates',
  columnRows: 4,
  type: CreateComplaintInputType.MAP,
  required: true,
  associatedFields: ['locationX', 'locationY'],
};

const { DOCUMENT, STRING, DATE, NUMBER } = CreateComplaintServerFieldType;
const field = buildComplaintServerField;

/**
 * The value is the same in every language, while the label is a key to translate. The entries are
 * shared between kinds of complaint, so a change to one shows in each kind that offers it.
 */
const OPTIONS = {
  yes: { value: 'Yes', label: 'complaints.create.options.yes' },
  no: { value: 'No', label: 'complaints.create.options.no' },
  rechargeCard: { value: 'Recharge Card', label: 'complaints.create.options.rechargeCard' },
  other: { value: 'Other', label: 'complaints.create.options.other' },
  vekAccount: { value: 'Vek Account', label: 'complaints.create.options.vekAccount' },
  refundBankAccount: {
    value: 'Refund to bank account',
    label: 'complaints.create.options.refundBankAccount',
  },
  service: { value: 'Service', label: 'complaints.create.options.service' },
  serviceNumber: { value: 'Service Number', label: 'complaints.create.options.serviceNumber' },
  shops: { value: 'Shops', label: 'complaints.create.options.shops' },
  callCenter: { value: 'Call center', label: 'complaints.create.options.callCenter' },
  others: { value: 'Others', label: 'complaints.create.options.others' },
  newContract: {
    value: 'New Installation Contract',
    label: 'complaints.create.options.newInstallationContract',
  },
  offer: { value: 'Offer', label: 'complaints.create.options.offer' },
  packageBundle: { value: 'Package / Bundle', label: 'complaints.create.options.packageBundle' },
};

/**
 * Shared by several fields, as are the fields below. That works because getSubTypeFields copies
 * them and doesn't change them.
 */
const yesOrNo = [OPTIONS.yes, OPTIONS.no];

const cardNumber = field('$.cardNumber', NUMBER);
const simahStatus = field('$.relatedParty[*].simahStatus[@type = customer]', STRING, yesOrNo);
const designation = field('$.characteristic[*].designation[name = service]', STRING);
const issueType = field('$.issueType', STRING, [OPTIONS.service, OPTIONS.serviceNumber]);
/**
 * The ids come out as "locationX" and "locationY": the last step is "x" or "y" and the selector's
 * value is "location". isComplaintLocationField and the associatedFields of the map name exactly
 * these, so the paths and those names must change together.
 */
const location = [
  field('$.characteristic[*].coordinate.x[name = location]', NUMBER),
  field('$.characteristic[*].coordinate.y[name = location]', NUMBER),
];

interface SubTypeFields {
  mandatoryFields: ComplaintVariableField[];
  /**
   * Left out where a kind has none, which reads as an empty list.
   */
  optionalFields?: ComplaintVariableField[];
}

/**
 * The same for a transfer that nobody asked for and for one that wasn't done.
 */
const OF_TRANSFERS: SubTypeFields = { mandatoryFields: [field('$.transferRequestDate', DATE)] };

/**
 * For both kinds about services. The ids are "serviceDesignation", "serviceIssue" and
 * "serviceContractContent"; the last comes from an attachment, whose selector has another key.
 */
const OF_SERVICES: SubTypeFields = {
  mandatoryFields: [
    designation,
    field('$.characteristic[*].issue[name = service]', STRING, [
      OPTIONS.newContract,
      OPTIONS.offer,
      OPTIONS.packageBundle,
    ]),
    field('$.attachment[*].content[attachmentType = serviceContract]', DOCUMENT),
  ],
};

/** By the names that the back end gives the kinds of complaint. */
const subTypeFields = new Map<string, SubTypeFields>([
  [
    'New installation without Request',
    { mandatoryFields: [field('$.accountNumber', NUMBER), simahStatus] },
  ],
  ['Adding service without customer request', { mandatoryFields: [designation] }],
  [
    'Deduction from Credit',
    {
      mandatoryFields: [
        field('$.characteristic[*].amount[name = discount]', NUMBER),
        field('$.deductionDate', DATE),
      ],
      optionalFields: [cardNumber],
    },
  ],
  [
    'No balance Increase After Recharge',
    {
      mandatoryFields: [
        field('$.characteristic[*].amount[name = recharge]', NUMBER),
        field('$.characteristic[*].date[name = recharge]', DATE),
        field('$.characteristic[*].type[name = recharge]', STRING, [
          OPTIONS.rechargeCard,
          OPTIONS.other,
        ]),
        field('$.attachment[*].content[attachmentType = previousAddingBalance]', DOCUMENT),
        field('$.attachment[*].content[attachmentType = otherway]', DOCUMENT),
      ],
      optionalFields: [cardNumber],
    },
  ],
  [
    'Error in Cash Refund Process',
    {
      mandatoryFields: [
        field('$.returnAmount', NUMBER),
        field('$.paymentDate', DATE),
        field('$.refundType', STRING, [OPTIONS.vekAccount, OPTIONS.refundBankAccount]),
        field('$.claimReason', STRING),
      ],
      optionalFields: [cardNumber],
    },
  ],
  [
    'Suspension or Cancellation of Service Number',
    {
      mandatoryFields: [issueType, field('$.cancelRequestDate', DATE)],
      optionalFields: [cardNumber],
    },
  ],
  [
    'Temporary suspension or cancellation Request Not Done service or service number',
    {
      mandatoryFields: [
        issueType,
        simahStatus,
        field('$.relatedParty[*].date[@type = application]', DATE),
        field('$.suspendedServiceName', STRING),
        field('$.requestChannel', STRING, [OPTIONS.shops, OPTIONS.callCenter, OPTIONS.others]),
        field('$.attachment[*].content[attachmentType = cancel]', DOCUMENT),
      ],
      optionalFields: [cardNumber],
    },
  ],
  ['Service Poor Quality', { mandatoryFields: location }],
  [
    'Service disconnection',
    {
      mandatoryFields: [
        ...location,
        field('$.isServiceDisconnected', STRING, yesOrNo),
        field('$.characteristic[*].dateFrom[name = disconnectedPeriod]', DATE),
        field('$.characteristic[*].dateTo[name = disconnectedPeriod]', DATE),
      ],
    },
  ],
  ['Transfer without Request', OF_TRANSFERS],
  ['Transfer Request Not Done', OF_TRANSFERS],
  ['Did not activate the service', OF_SERVICES],
  ['Did not apply service benefits', OF_SERVICES],
]);

/** With its choices in the words of the moment. */
export function getSubTypeFields(subType: string, translate: Translate) {
  // Makes new fields and new choices, so the tables keep their keys and a later call in another
  // language can translate them again. Fields that take free text keep null and don't get an empty
  // list, which would mean that there is nothing to choose.
  const withLabels = (fields: readonly ComplaintVariableField[] = []) =>
    fields.map(({ allowedValues, ...rest }) => ({
      ...rest,
      allowedValues:
        allowedValues?.map(({ value, label }) => ({ value, label: translate(label) })) ?? null,
    }));
  // The name must match to the letter, capitals included. A kind that isn't in the map is no
  // error: it gives two empty lists, so nothing further is asked.
  const { mandatoryFields, optionalFields } = subTypeFields.get(subType) ?? {};
  return {
    mandatoryFields: withLabels(mandatoryFields),
    optionalFields: withLabels(optionalFields),
  };
}
