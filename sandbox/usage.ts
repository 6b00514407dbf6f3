import { daysFrom } from './clock';
import type { UsageRecord } from './records/plans';
import { contacts, dataHabits } from './seed/usage';

/** Data is used in the morning and, more, in the evening. */
const TIMES_OF_USE = [
  { daysAgo: 0.05, share: 0.6 },
  { daysAgo: 0.45, share: 0.4 },
];

/** Keeps two habits from writing at the very same moment. */
const MINUTES_APART = 17 / (24 * 60);

const recordsOfHabits = (now: Date): Omit<UsageRecord, 'id'>[] =>
  dataHabits.flatMap(({ days, megabytes, ...line }, habit) =>
    Array.from({ length: days }).flatMap((_, day) =>
      TIMES_OF_USE.map(({ daysAgo, share }) => ({
        ...line,
        kind: 'DATA' as const,
        at: daysFrom(now, -day - daysAgo - habit * MINUTES_APART),
        amount: Math.round((megabytes[day % megabytes.length] ?? 0) * 1024 * share),
      })),
    ),
  );

const recordsOfContacts = (now: Date): Omit<UsageRecord, 'id'>[] =>
  contacts.map(({ daysAgo, seconds, ...contact }) => ({
    ...contact,
    kind: seconds ? 'VOICE' : 'SMS',
    at: daysFrom(now, -daysAgo),
    amount: seconds ?? 1,
  }));

/** Everything that was used up to now, newest first. */
export const createUsage = (now: Date): UsageRecord[] =>
  [...recordsOfHabits(now), ...recordsOfContacts(now)]
    .sort((one, other) => other.at.localeCompare(one.at))
    .map((record, index) => ({ id: `USE-${index + 1}`, ...record }));
