interface OfferedLine {
  /** Of who gives it away. */
  msisdn: string;
  /** There are two days to answer. */
  daysAgo: number;
  recipientId: string;
  recipientIdType: '1' | '2';
  phoneNumber: string;
  country: string;
}

const huda = {
  recipientId: '1089012345',
  recipientIdType: '1',
  phoneNumber: '966500000010',
  country: '113',
} as const;

/** Lines that wait for their new owners: one for another 36 hours, one until yesterday. */
export const offeredLines: OfferedLine[] = [
  { msisdn: '966500000041', daysAgo: 0.5, ...huda },
  { msisdn: '966500000042', daysAgo: 3, ...huda },
];
