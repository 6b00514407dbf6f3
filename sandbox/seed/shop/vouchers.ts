import type { Voucher } from '../../records/shop';

/** Ready to be scratched; docs/try-payments.md lists them. */
export const vouchers: Voucher[] = [
  { code: '20002000200020', value: 20, isUsed: false },
  { code: '50005000500050', value: 50, isUsed: false },
  { code: '10001000100010', value: 100, isUsed: false },
  { code: '90009000900090', value: 50, isUsed: true },
];
