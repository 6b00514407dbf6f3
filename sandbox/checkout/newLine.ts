import { randomInt, randomUUID } from 'node:crypto';
import { convertHijriToGregorian, isDateHijri, type ServerCartItem } from 'tavro_library';
import { buyersIdOf } from '../carts';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import type { Line, Person } from '../records/people';
import { ESIM } from '../seed/people';
import { numberOf, partsOf, simOfferIdOf } from './basketContents';

const digits = (count: number) => Array.from({ length: count }, () => randomInt(10)).join('');

/** Who buys without an account gets one. */
export const accountOfBuyer = (model: Model, accountId?: string) => {
  const known = model.accounts.find(({ id }) => id === accountId);
  if (known) return known;
  const number = 2001 + model.accounts.length;
  const account = {
    id: `ACC-${number}`,
    name: '',
    customerId: `CUS-${number}`,
    wallet: { id: `WAL-${number}`, amount: 0, credit: 0 },
  };
  model.accounts.push(account);
  return account;
};

type Sim = Pick<Line, 'iccid' | 'imsi' | 'activationCode' | 'simOfferId'>;

/** The card that a new line is activated on, where its buyer holds one; the cart doesn't name it. */
export const takeCardAtHand = (model: Model, holder: string, item: ServerCartItem) => {
  if (!partsOf(item).some(({ isForOwnSim }) => isForOwnSim)) return undefined;
  const card = model.cardsAtHand.findLast((each) => each.holder === holder);
  model.cardsAtHand = model.cardsAtHand.filter((each) => each !== card);
  return card?.iccid;
};

/** A card, or a profile with the code that installs it. */
export const createSim = (simOfferId: string, iccid = `8996600${digits(12)}`): Sim => ({
  iccid,
  imsi: `42099${digits(10)}`,
  ...(simOfferId === ESIM && {
    activationCode: `LPA:1$esim.tavro.example$${randomUUID().slice(0, 8).toUpperCase()}`,
  }),
  simOfferId,
});

/** What the cart says of the SIM once it is known. */
export const describeSim = (
  item: ServerCartItem,
  { iccid, imsi, activationCode, msisdn }: Sim & { msisdn: string },
) => {
  const sim = Object.entries({ iccid, imsi, activationCode }).flatMap(([name, value]) =>
    value ? [{ name, value }] : [],
  );
  const parts = item.cartItem?.length ? item.cartItem : [{ product: { id: simOfferIdOf(item) } }];
  item.cartItem = parts.map((part) => ({
    ...part,
    product: {
      ...part.product,
      productCharacteristic: [...(part.product?.productCharacteristic ?? []), ...sim],
    },
  }));
  const relatedEntity = [...(item.product?.relatedEntity ?? []), { id: msisdn, type: 'msisdn' }];
  item.product = { ...item.product, relatedEntity };
};

/** Buyers tell in which month they were born, by either calendar; what we know of people has a day. */
const birthDateOf = (told: string) => {
  const [year, month, day = '01'] = told.split('-');
  const date = [day, month, year].join('/');
  return (isDateHijri(date) ? convertHijriToGregorian(date) : date)
    .split('/')
    .map((part) => part.padStart(2, '0'))
    .reverse()
    .join('-');
};

/** The line that an item of the cart becomes, and the person who will sign in with its number. */
export const createLine = (
  cart: Cart,
  item: ServerCartItem,
  account: { id: string; customerId: string },
  startedAt: string,
  /** Of the SIM that the buyer has already. */
  iccid?: string,
): { line: Line; person: Person } => {
  const msisdn = numberOf(cart, item) ?? `9665${digits(8)}`;
  const id = randomUUID().slice(0, 8).toUpperCase();
  const line: Line = {
    id: `SUB-${id}`,
    accountId: account.id,
    msisdn,
    status: '1',
    deviceId: `DEV-${id}`,
    ...createSim(simOfferIdOf(item), iccid),
    offering: { id: 'SRV1110000100', resourceId: `RES-${id}` },
    balances: ['wallet', 'paygo-local'],
    startedAt,
  };
  describeSim(item, line);

  const { buyer, contactMedium = [] } = cart;
  const address = contactMedium.find(({ mediumType }) => mediumType === 'postal_address');
  const person: Person = {
    ssoId: `sso-${id.toLowerCase()}`,
    msisdn,
    customerId: account.customerId,
    name: address?.mediumCharacteristic?.recipientName ?? 'New customer',
    userType: 'customer',
    status: 'created',
    group: '/initial',
    contactType: 'Subscriber Contact',
    birthDate: birthDateOf(buyer?.birthDate ?? '1990-01-15'),
    identity: {
      id: buyersIdOf(cart) ?? `1${digits(9)}`,
      type: buyer?.idType === '2' ? '2' : '1',
      nationality: 'SA',
    },
    about: 'Bought a line in the shop that is still to be registered',
  };
  return { line, person };
};
