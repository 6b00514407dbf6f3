/*
 * Holds two open orders for activating a new SIM, dated in days relative to now. The first has
 * parties but no items or changes; the second also carries the line and the person that belong to
 * it.
 */
import type { Seeded } from '../records/model';
import type { Order } from '../records/orders';
import { PHYSICAL_SIM } from './people';

/**
 * The copies of an id inside an order have to agree. In ORD-5016 the account is named by the
 * order, its Account party and the line, and the line and the person share one msisdn. The
 * isLoggedIn detail of ORD-5007 is the text 'false', which counts as true in a plain truth test.
 */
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
  {
    // A SIM that has come by post, and waits for its customer to activate it.
    id: 'ORD-5016',
    accountId: 'ACC-1016',
    state: 'OPEN.PROCESSING.PoNR',
    createdAt: -3,
    attributes: { orderType: 'NEWSIM_ACTIVATION' },
    parties: [{ type: 'Account', reference: 'ACC-1016' }],
    items: [{ offerId: 'SRV1110010010', characteristics: {} }],
    changes: [
      {
        kind: 'line',
        line: {
          id: 'SUB-1016',
          accountId: 'ACC-1016',
          msisdn: '966500000016',
          status: '2',
          deviceId: 'DEV-1016',
          iccid: '8996600000000005016',
          imsi: '420990000005016',
          simOfferId: PHYSICAL_SIM,
          offering: { id: 'SRV1110000100', resourceId: 'RES-1016' },
          balances: ['wallet'],
          startedAt: '',
        },
        person: {
          ssoId: 'sso-0016',
          msisdn: '966500000016',
          customerId: 'CUS-1016',
          name: 'Layan Al-Ghamdi',
          userType: 'customer',
          status: 'created',
          group: '/initial',
          contactType: 'Subscriber Contact',
          birthDate: '1997-11-05',
          identity: { id: '1055500016', type: '1', nationality: 'SA' },
          about: 'Has a SIM that is still to be activated',
        },
      },
    ],
  },
];
