import type { ServerMediumCharacteristic } from 'tavro_library';
import type { Cart } from '../records/carts';
import type { Payment } from '../records/payments';

/** Something that was bought and paid. */
export type PastPurchase = {
  /** Who bought it. */
  msisdn: string;
  type: Cart['type'];
  daysAgo: number;
  /** It was bought again and again, for a year. */
  everyDays?: number;
  offerIds?: string[];
  /** A number that came with it. */
  number?: string;
  /** What was taken off the first offer. */
  discountPercentage?: string;
  /** The line that got it, if not the buyer's own. */
  for?: string;
  /** Money that moved between wallets, or came from the operator. */
  transferred?: string;
  /** Who got it at the door, and where. */
  deliveredTo?: ServerMediumCharacteristic;
  /** The buyer has thought better of it. */
  isCalledOff?: boolean;
  /** The last of several means pays what the others leave. */
  paidWith: (Pick<Payment, 'method' | 'card'> & { part?: number })[];
};

const visa = { brand: 'Visa', maskedNumber: '•••• 4242' };
const mada = { brand: 'mada', maskedNumber: '•••• 9011' };

/** Whose books aren't kept here. */
const FRIEND = '966500000098';

/** Whose parcels are at every stage of their way. */
const parcels: PastPurchase[] = [
  { daysAgo: 0.2, offerIds: ['SRV1110210020'] },
  { daysAgo: 1.5, offerIds: ['SRV1110213010'] },
  { daysAgo: 19.3, offerIds: ['SRV1110214010', 'SRV1110215010'] },
  { daysAgo: 47.6, offerIds: ['SRV1110212010'], isCalledOff: true },
].map((parcel) => ({
  msisdn: '966500000051',
  type: 'basket',
  paidWith: [{ method: 'CC', card: visa }],
  deliveredTo: {
    recipientName: 'Rania Al-Qahtani',
    phoneNumber: '966500000051',
    street1: '6620 Prince Turki Street',
    area: 'Al Kurnaish',
    stateOrProvince: 'Al Khobar',
    note: [{ text: 'The bell is broken: call from downstairs' }],
  },
  ...parcel,
}));

const ofManyKinds: PastPurchase[] = [
  {
    type: 'basket' as const,
    daysAgo: 0.03,
    everyDays: 46,
    offerIds: ['SRV1110003001'],
    discountPercentage: '20',
    paidWith: [{ method: 'DC' as const, card: mada }],
  },
  {
    type: 'recharge' as const,
    daysAgo: 1.1,
    everyDays: 24,
    offerIds: ['SRV1110009100'],
    paidWith: [{ method: 'CC' as const, card: visa }],
  },
  {
    type: 'buynow' as const,
    daysAgo: 1.4,
    everyDays: 60,
    offerIds: ['SRV1110003003', 'SRV1110003002'],
    paidWith: [
      { method: 'WALLET' as const, part: 20 },
      { method: 'CC' as const, card: visa },
    ],
  },
  {
    type: 'adjust_wallet' as const,
    daysAgo: 2.2,
    everyDays: 120,
    offerIds: ['SRV1110009003'],
    transferred: '10',
    paidWith: [{ method: 'NOTREQUIRED' as const }],
  },
  {
    type: 'gift' as const,
    daysAgo: 2.4,
    everyDays: 75,
    offerIds: ['SRV1110003102'],
    for: FRIEND,
    paidWith: [{ method: 'APPLEPAY' as const }],
  },
  {
    type: 'manage_account_balance' as const,
    daysAgo: 5.3,
    everyDays: 50,
    for: FRIEND,
    transferred: '25',
    paidWith: [{ method: 'BALANCE' as const }],
  },
  {
    type: 'renew' as const,
    daysAgo: 5.8,
    everyDays: 30,
    offerIds: ['SRV1110002007'],
    paidWith: [{ method: 'WALLET' as const }],
  },
  {
    type: 'recharge' as const,
    daysAgo: 9.6,
    everyDays: 90,
    offerIds: ['SRV1110009050'],
    for: FRIEND,
    paidWith: [{ method: 'DOVI' as const }],
  },
  {
    type: 'renew' as const,
    daysAgo: 11,
    everyDays: 30,
    offerIds: ['SRV1110002006'],
    paidWith: [{ method: 'MADA' as const, card: mada }],
  },
  {
    type: 'manage_offer' as const,
    daysAgo: 15.5,
    paidWith: [{ method: 'EXEMPT' as const }],
  },
  {
    type: 'manage_account' as const,
    daysAgo: 18.2,
    offerIds: ['SRV1110003004'],
    paidWith: [{ method: 'VEKPAY' as const }],
  },
  {
    type: 'hidden_basket' as const,
    daysAgo: 3.1,
    offerIds: ['SRV1110003002'],
    paidWith: [{ method: 'CC' as const, card: visa }],
  },
  {
    type: 'basket' as const,
    daysAgo: 2.6,
    offerIds: ['SRV1110003201'],
    paidWith: [{ method: 'LOYAL' as const }],
  },
  {
    type: 'basket' as const,
    daysAgo: 44.7,
    offerIds: ['SRV1110010010'],
    number: '966500000032',
    paidWith: [{ method: 'DELIVERY' as const }],
  },
  {
    type: 'activation' as const,
    daysAgo: 52.1,
    offerIds: ['SRV1110005546'],
    paidWith: [{ method: 'EXTERNAL' as const }],
  },
].map((purchase) => ({ msisdn: '966500000031', ...purchase }));

export const purchases = [...ofManyKinds, ...parcels];
