import type { Seeded } from '../model';
import type { Order } from '../records/orders';

export const orders: Seeded<Order, 'createdAt'>[] = [
  {
    id: 'ORD-5007',
    accountId: 'ACC-1007',
    state: 'OPEN.PROCESSING.PoNR',
    createdAt: -1,
    attributes: { orderType: 'NEWSIM_ACTIVATION' },
    parties: [
      { type: 'Subscriber', reference: '966500000007', details: { isLoggedIn: 'false' } },
      { type: 'Channel', name: 'DIGAPP' },
      { type: 'Account', reference: 'ACC-1007' },
    ],
    items: [],
    changes: [],
  },
];
