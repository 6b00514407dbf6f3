/*
 * Lists the plans and add-ons that accounts hold, with start and end as offsets in days from now.
 * An entry points to its offer, its account and, where it belongs to a single line, that line; a
 * shared plan can divide its allowances among lines under reserved.
 */
import type { Seeded } from '../model';
import type { AccountProduct } from '../records/plans';

/**
 * In kilobytes, so 50 * GIGABYTE is 52,428,800. Minutes under reserved are plain numbers.
 */
const GIGABYTE = 1024 * 1024;

/**
 * The span from start to end follows the validity of the offer: PRD-1007 runs from -1 to 6, the 7
 * days of its roaming add-on. Reserved shares add up over the lines, as in PRD-1001 with 50 + 30 +
 * 20 = 100 GB and 300 + 200 + 0 = 500 minutes. A line can have a share of 0 or no entry at all,
 * like SUB-0024 for the minutes of PRD-1021.
 */
export const products: Seeded<AccountProduct, 'startsAt' | 'endsAt'>[] = [
  {
    id: 'PRD-1001',
    offerId: 'SRV1110002001',
    accountId: 'ACC-1001',
    startsAt: -12,
    endsAt: 18,
    autoRenew: true,
    steps: { ALW2001001: 'SRV1110004003', ALW2001002: 'SRV1110004012' },
    reserved: {
      ALW2001001: {
        'SUB-0001': 50 * GIGABYTE,
        'SUB-0002': 30 * GIGABYTE,
        'SUB-0003': 20 * GIGABYTE,
      },
      ALW2001002: { 'SUB-0001': 300, 'SUB-0002': 200, 'SUB-0003': 0 },
    },
  },
  {
    id: 'PRD-1002',
    offerId: 'SRV1110002002',
    accountId: 'ACC-1001',
    startsAt: -2.8,
    endsAt: 0.2,
  },
  {
    id: 'PRD-1003',
    offerId: 'SRV1110002003',
    accountId: 'ACC-1001',
    startsAt: 10,
    endsAt: 17,
    waitsForStart: true,
  },
  {
    id: 'PRD-1004',
    offerId: 'SRV1110002004',
    accountId: 'ACC-1001',
    lineId: 'SUB-0001',
    startsAt: -21,
    endsAt: 9,
    autoRenew: true,
  },
  {
    id: 'PRD-1005',
    offerId: 'SRV1110002005',
    accountId: 'ACC-1001',
    lineId: 'SUB-0002',
    startsAt: -5,
    endsAt: 25,
    autoRenew: false,
  },
  {
    id: 'PRD-1006',
    offerId: 'SRV1110002006',
    accountId: 'ACC-1001',
    lineId: 'SUB-0003',
    startsAt: -26,
    endsAt: 4,
    autoRenew: true,
  },
  {
    id: 'PRD-1007',
    offerId: 'SRV1110003001',
    accountId: 'ACC-1001',
    startsAt: -1,
    endsAt: 6,
  },
  {
    id: 'PRD-1008',
    offerId: 'SRV1110003002',
    accountId: 'ACC-1001',
    lineId: 'SUB-0002',
    startsAt: -8,
    endsAt: 22,
  },
  {
    id: 'PRD-1009',
    offerId: 'SRV1110003003',
    accountId: 'ACC-1001',
    startsAt: -3,
    endsAt: 27,
    redeemCode: 'MUSIC-4F7K-22QD',
  },
  {
    id: 'PRD-1010',
    offerId: 'SRV1110002007',
    accountId: 'ACC-1010',
    startsAt: -29,
    endsAt: 1,
    autoRenew: true,
  },
  {
    id: 'PRD-1021',
    offerId: 'SRV1110002001',
    accountId: 'ACC-1021',
    startsAt: -9,
    endsAt: 21,
    autoRenew: true,
    steps: { ALW2001001: 'SRV1110004003', ALW2001002: 'SRV1110004012' },
    reserved: {
      ALW2001001: {
        'SUB-0021': 40 * GIGABYTE,
        'SUB-0022': 30 * GIGABYTE,
        'SUB-0023': 20 * GIGABYTE,
        'SUB-0024': 10 * GIGABYTE,
      },
      ALW2001002: { 'SUB-0021': 250, 'SUB-0022': 150, 'SUB-0023': 100 },
    },
  },
  {
    // 10 GB were reserved for a line that has left.
    id: 'PRD-1022',
    offerId: 'SRV1110002007',
    accountId: 'ACC-1021',
    startsAt: -2,
    endsAt: 28,
    autoRenew: false,
    reserved: {
      ALW2007001: { 'SUB-0021': 10 * GIGABYTE, 'SUB-0022': 10 * GIGABYTE },
      ALW2007002: { 'SUB-0021': 200, 'SUB-0022': 100 },
    },
  },
];
