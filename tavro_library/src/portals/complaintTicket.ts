/*
 * Builds the ticket to send from the values of the form. A base ticket holds the fixed fields, and
 * each variable field of the kind of complaint is then written to the place its path names. Each
 * step returns a new ticket and hands it to the next, so fields that share a list entry build on
 * one another.
 */
import { TicketRelatedEntityCategoryEnum } from '../foundation/values/tickets';
import { CreateComplaintServerFieldType } from '../foundation/values/complaints';
import { buildTicketNote } from '../foundation/helpers/tickets';
import {
  complaintFieldIdFromPath,
  type ComplaintVariableField,
  readComplaintLeaf,
} from './complaintFields';
import type { ComplaintFormValues, ComplaintSubTypeOption } from './complaintForm';

type TicketPart = Record<string, unknown>;

/** Puts a value into the entry of a list that its path selects, and adds the entry if there is none. */
function writeComplaintFieldByPath(
  ticket: TicketPart,
  values: ComplaintFormValues,
  { path, fieldType }: ComplaintVariableField,
  steps: readonly string[],
  isNested: boolean,
): TicketPart {
  // The list's name is what stands before the bracket: 'characteristic[*]' gives 'characteristic'.
  const [list = ''] = steps[0]?.split('[') ?? [];
  const entries = ticket[list];
  const { name, selector } = readComplaintLeaf(path);
  // Without a matching list in the ticket the value is dropped silently. This is why the base
  // ticket starts with empty attachment and characteristic lists.
  if (!Array.isArray(entries) || !selector) return ticket;
  const [key, selected] = selector;
  const id = complaintFieldIdFromPath(path);
  const known = (entries as TicketPart[]).find((entry) => entry[key] === selected);

  // For '$.characteristic[*].coordinate.x[name = location]' the leaf is { x: '46.6' } and the
  // parent 'coordinate'. What the parent already holds is spread first, so writing y afterwards
  // keeps x. A document also takes its file name from the value beside it: cancelContent goes with
  // cancelContentName.
  const leaf = { [name]: values[id] };
  const [, parent = ''] = steps;
  const written = {
    ...known,
    [key]: selected,
    ...(isNested ? { [parent]: { ...(known?.[parent] as TicketPart), ...leaf } } : leaf),
    ...(fieldType === CreateComplaintServerFieldType.DOCUMENT && { name: values[`${id}Name`] }),
  };
  // A known entry is replaced where it stands; a new one goes to the end.
  return {
    ...ticket,
    [list]: known
      ? entries.map((entry) => (entry === known ? written : entry))
      : [...entries, written],
  };
}

function writeField(
  ticket: TicketPart,
  values: ComplaintFormValues,
  field: ComplaintVariableField,
): TicketPart {
  // The leading '$' is cut off. One step is a property of the ticket, two are a property of a list
  // entry, three are a property nested in such an entry.
  const [, ...steps] = field.path.split('.');
  const [name = ''] = steps;
  // An empty value is written as well, so an unfilled cardNumber is sent as ''.
  if (steps.length === 1) return { ...ticket, [name]: values[name] };
  // Deeper paths are not written, and the ticket goes on unchanged.
  if (steps.length > 3) return ticket;
  return writeComplaintFieldByPath(ticket, values, field, steps, steps.length === 3);
}

const { CATEGORY_1, CATEGORY_2, CATEGORY_3, CATEGORY_4 } = TicketRelatedEntityCategoryEnum;

/** The complaint as the regulator wants to have it. */
export function buildComplaintTicket(
  values: ComplaintFormValues,
  language: string,
  subType?: ComplaintSubTypeOption,
  isAlternativeContactEnabled = false,
): TicketPart {
  // The alternate number is sent only if its flag is on and the number is not empty; the prefix
  // alone does not count.
  const { alternatePhoneNumber, alternatePhoneNumberIndicative = '', delegate } = values;
  const ticket: TicketPart = {
    ticketType: 'citcCase',
    caseQueue: 'CITC_Case',
    source: 'Portal',
    language,
    relatedParty: [
      {
        '@type': 'customer',
        name: values.fullname,
        idType: values.idType,
        id: values.idNumber,
        phoneNumber: `${values.phoneNumberIndicative}${values.phoneNumber}`,
        ...(isAlternativeContactEnabled &&
          alternatePhoneNumber && {
            alternatePhoneNumber: alternatePhoneNumberIndicative + alternatePhoneNumber,
          }),
        areaCode: values.areaCode,
        subAreaCode: values.subAreaCode,
      },
    ],
    relatedEntity: [
      { '@type': CATEGORY_1, value: 'Complaint' },
      { '@type': CATEGORY_2, value: 'CITC L1' },
      { '@type': CATEGORY_3, value: values.complaintType },
      { '@type': CATEGORY_4, value: values.complaintSubType },
    ],
    note: [buildTicketNote(values.userComments ?? '', 'usercomment')],
    serviceNumber: values.issueNumber,
    delegate,
    attachment: [],
    characteristic: [],
    ...(delegate === 'true' && { delegationNumber: values.delegationNumber }),
  };
  // Optional fields are written first. This sets the order of new list entries, and a mandatory
  // field with the same path has the last word.
  return [...(subType?.optionalFields ?? []), ...(subType?.mandatoryFields ?? [])].reduce(
    (written, field) => writeField(written, values, field),
    ticket,
  );
}
