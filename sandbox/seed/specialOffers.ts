/** Services of a line that are sold outside the plans; "1020" is the state of an active one. */
export const specialOffers = [
  { msisdn: '966500000001', id: 'SDF1001', status: '1020' },
  { msisdn: '966500000001', id: 'SDF1002', status: '1010' },
  { msisdn: '966500000002', id: 'SDF1002', status: '1020' },
];
