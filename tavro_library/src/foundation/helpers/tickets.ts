/*
 * Turns the comments of a ticket into typed notes, and tells whether a kind of spam came by SMS.
 */
import { SpamTypeRefDataOptionsEnum } from '../values/troubleshooting';

interface TicketComments {
  portalComment?: string;
  resolution?: string;
  feedback?: string;
}

const NOTE_TYPES = [
  ['portalComment', 'portal_comment'],
  ['resolution', 'resolution'],
  ['feedback', 'feedback'],
] as const;

export const buildTicketNote = (text: string, type: string) => ({ text, '@type': type });

/** One note for each field that was filled in. */
export const buildTicketNotes = (ticket: TicketComments) =>
  NOTE_TYPES.flatMap(([field, type]) => {
    const text = ticket[field];
    return text ? [buildTicketNote(text, type)] : [];
  });

/**
 * `undefined` is admitted so that `includes` accepts a missing type.
 */
const SMS_SPAM_TYPES: readonly (string | undefined)[] = [
  SpamTypeRefDataOptionsEnum.SMS,
  SpamTypeRefDataOptionsEnum.SMS_FRAUD,
];

export const isSmsSpamType = (spamType?: string) => SMS_SPAM_TYPES.includes(spamType);
