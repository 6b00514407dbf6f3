/** What goes with everything: offered beside a product, and after one went into the basket. */
export const RECOMMENDED = [
  'SRV1110003004',
  'SRV1110003005',
  'SRV1110216000',
  'SRV1110003110',
  'SRV1110003003',
];
