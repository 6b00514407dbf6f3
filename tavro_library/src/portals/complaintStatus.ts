/*
 * Turns a ticket from the server into the rows and actions that a customer sees for a complaint.
 * Missing core data ends in an error through raise, while a missing detail only costs its row. The
 * table of server statuses links each action to the status it leads to, and that decides which
 * actions are offered.
 */
import type { ServerTicket } from '../foundation/calls/troubleTicket';
import { findEntryByType } from '../foundation/helpers/entries';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { ComplaintActionsType } from '../foundation/values/complaints';

/** A complaint as its customer follows it. */
export interface ComplaintStatusView {
  id: string;
  caseNumber: string;
  status: string;
  /** The key of each title. */
  fields: { title: string; value: string }[];
  /**
   * Ordered as in the enum and not as the server lists them: 'Closed' before 'Re_Opened' still
   * gives reopen, then close.
   */
  allowedActions: ComplaintActionsType[];
}

/** What the server calls a complaint after each action. */
export const COMPLAINT_SERVER_STATUSES: Readonly<Record<ComplaintActionsType, string>> = {
  [ComplaintActionsType.REOPEN]: 'Re_Opened',
  [ComplaintActionsType.CLOSE]: 'Closed',
};

export function mapComplaintStatus({
  serverComplaint,
  complaintStatusContent,
  alternativeContactEnabled,
  isTvr4942Enabled,
}: {
  serverComplaint?: ServerTicket;
  /** The status in words. */
  complaintStatusContent: string;
  alternativeContactEnabled: boolean;
  isTvr4942Enabled: boolean;
}): ComplaintStatusView {
  const { id, relatedEntity, relatedParty, statusChange, note, allowedStatus, ...complaint } =
    serverComplaint ?? raise(ErrorCodeEnum.MANDATORY_DATA);
  // An empty list of entities is refused, but an empty list of parties passes, and then both
  // contact rows drop out.
  if (!relatedEntity?.length || !relatedParty || !statusChange)
    return raise(ErrorCodeEnum.MANDATORY_DATA);
  // Type and subtype are told apart by position alone, first and second. With the flag on, the
  // label 'L' wins over the value 'V'; an empty label falls back to the value.
  const [type, subType] = relatedEntity.map(
    ({ label, value }) => (isTvr4942Enabled && label) || value,
  );
  const [party] = relatedParty;
  const findNote = (noteType: string) => findEntryByType(noteType, note)?.text;
  const fields = [
    { title: 'complaints.status.type', value: type },
    { title: 'complaints.status.subType', value: subType },
    { title: 'complaints.status.contact', value: party?.phoneNumber },
    {
      title: 'complaints.status.alternateContact',
      value: alternativeContactEnabled ? party?.alternatePhoneNumber : '',
    },
    { title: 'complaints.status.ETA', value: complaint.expectedResolutionDate },
    {
      title: 'complaints.status.openDate',
      value: statusChange.find(({ status }) => status === 'open')?.changeDate,
    },
    { title: 'complaints.status.description', value: findNote('description') },
    { title: 'complaints.status.resolution', value: findNote('resolution') },
  ];
  // Rows with an empty or missing value are left out, which is also how the alternate contact
  // disappears when its flag is off.
  return {
    id,
    caseNumber: id,
    status: complaintStatusContent,
    fields: fields.flatMap(({ title, value }) => (value ? [{ title, value }] : [])),
    allowedActions: Object.values(ComplaintActionsType).filter((action) =>
      allowedStatus?.includes(COMPLAINT_SERVER_STATUSES[action]),
    ),
  };
}
