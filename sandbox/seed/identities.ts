import type { Translated } from '../records/shop';

export const idTypes: { id: string; title: Translated }[] = [
  { id: '1', title: { en: 'National ID', ar: 'الهوية الوطنية' } },
  { id: '2', title: { en: 'Iqama', ar: 'الإقامة' } },
];

/** People who can't buy a line, by their id numbers; anybody who isn't known can. */
export const refusedIdentities: Readonly<Record<string, { errorCode: string; reason: string }>> = {
  '1000000032': { errorCode: 'COJ-E032', reason: 'The id number is unknown' },
  '1000000034': { errorCode: 'COJ-E034', reason: 'An order is pending' },
  '2000000035': { errorCode: 'COJ-E035', reason: 'There are too many lines already' },
  '2000000036': { errorCode: 'COJ-E036', reason: 'The document has expired' },
  '1000000037': { errorCode: 'COJ-E037', reason: 'The buyer is too young' },
};
