/*
 * Turns the seeds of data habits, contacts and paid services into one history, dated backwards
 * from a given moment. Records are made without ids, since their number is their place in the
 * merged, filtered and sorted list: `USE-1` is the newest.
 */
import { daysFrom } from './clock';
import type { UsageRecord } from './records/plans';
import { contacts, dataHabits, paidServices } from './seed/usage';

/** Data is used in the morning and, more, in the evening. */
const TIMES_OF_USE = [
  { daysAgo: 0.05, share: 0.6 },
  { daysAgo: 0.45, share: 0.4 },
];

/** Keeps two habits from writing at the very same moment. */
const MINUTES_APART = 17 / (24 * 60);

/**
 * A weekly seed of 3 days ago thus gives records from 3 to 360 days back.
 */
const WEEKS = 52;

type Unnumbered = Omit<UsageRecord, 'id'>;

/**
 * A short list of megabytes starts over: with three values, day 4 takes the second. 10 MB become
 * 6144 and 4096 KB.
 */
const recordsOfHabits = (now: Date): Unnumbered[] =>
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

/** Once, or every week for a year. */
const repeat = <Seed extends { daysAgo: number; isWeekly?: boolean }>(
  now: Date,
  seeds: Seed[],
  toRecord: (seed: Omit<Seed, 'daysAgo' | 'isWeekly'>) => Omit<Unnumbered, 'at'>,
): Unnumbered[] =>
  seeds.flatMap(({ daysAgo, isWeekly, ...seed }) =>
    Array.from({ length: isWeekly ? WEEKS : 1 }, (_, week) => ({
      ...toRecord(seed),
      at: daysFrom(now, -daysAgo - week * 7),
    })),
  );

/**
 * Zero seconds make no call but an amount of 0, which `createUsage` drops; without seconds the
 * amount is 1.
 */
const recordsOfContacts = (now: Date) =>
  repeat(now, contacts, ({ seconds, hasPicture, ...contact }) => ({
    ...contact,
    kind: seconds ? 'VOICE' : hasPicture ? 'MMS' : 'SMS',
    amount: seconds ?? 1,
  }));

const recordsOfServices = (now: Date) =>
  repeat(now, paidServices, (service) => ({ ...service, kind: 'VAS', amount: 1 }));

/** Everything that was used up to now, newest first. */
export const createUsage = (now: Date): UsageRecord[] =>
  [...recordsOfHabits(now), ...recordsOfContacts(now), ...recordsOfServices(now)]
    .filter(({ amount }) => amount > 0)
    .sort((one, other) => other.at.localeCompare(one.at))
    .map((record, index) => ({ id: `USE-${index + 1}`, ...record }));
