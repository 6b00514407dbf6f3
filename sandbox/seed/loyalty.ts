import type { Seeded } from '../model';
import type { LoyaltyAccount } from '../records/service';

export const loyaltyAccounts: Seeded<LoyaltyAccount, 'activeFrom'>[] = [
  {
    memberId: 'MRL-100001',
    msisdn: '966500000001',
    points: 2450,
    expiringPoints: 150,
    activeFrom: -400,
    transactions: [],
  },
];
