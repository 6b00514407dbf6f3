/*
 * Files a complaint through fileTicket and supplies the test by which a recent ticket is
 * recognised as the same one: a shared phone number, and the same type, subtype and comments.
 */
import type { ServerTicket } from '../foundation/calls/troubleTicket';
import type { ComplaintFormValues } from './complaintForm';
import { fileTicket } from './fileTicket';

function isSameComplaint(
  { relatedEntity = [], relatedParty = [], note = [] }: ServerTicket,
  values: ComplaintFormValues,
) {
  const numbers = relatedParty.map((party) => party?.phoneNumber);
  // Entity values and note texts are pooled, so each part may turn up in either.
  const said = [...relatedEntity.map(({ value }) => value), ...note.map(({ text }) => text)];
  const { issueNumber, phoneNumberIndicative = '', phoneNumber } = values;
  return (
    // The line that it is about, or who is to be called.
    [issueNumber, phoneNumberIndicative + phoneNumber].some((number) => numbers.includes(number)) &&
    [values.complaintType, values.complaintSubType, values.userComments].every((part) =>
      said.includes(part),
    )
  );
}

export const fileComplaint = (values: ComplaintFormValues, ticket: object) =>
  fileTicket({
    ticket,
    isAlike: (recent) => isSameComplaint(recent, values),
    unclearText: 'complaints.create.unclear',
  });
