/** Numbers that nobody uses any more, and that their last owners can have back. */
export const terminatedNumbers = [
  { msisdn: '966500000036', accountId: 'ACC-1031', idNumber: '1101234567' },
  { msisdn: '966500000037', accountId: 'ACC-1031', idNumber: '1101234567' },
];
