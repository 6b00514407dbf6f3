/*
 * Seeds two ended numbers that share one account and one id number.
 */
import type { TerminatedNumber } from '../records/people';

export const terminatedNumbers: TerminatedNumber[] = [
  { msisdn: '966500000036', accountId: 'ACC-1031', idNumber: '1101234567' },
  { msisdn: '966500000037', accountId: 'ACC-1031', idNumber: '1101234567' },
];
