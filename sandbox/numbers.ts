import type { Context } from 'hono';
import type { ServerCartItem } from 'tavro_library';
import { characteristicOf } from './carts';
import { findOffer } from './catalogue';
import { lineByNumber } from './model';
import { isUnderWay } from './orders';
import type { Model } from './records/model';
import { refuse, refuseUnknown } from './refusal';
import { donorPrefixes, freeNumbers, refusedPortIns } from './seed/shop/numbers';
import { visitorOf, type World } from './world';

const MINUTES_KEPT = 15;

const isOrdered = (model: Model, msisdn: string) =>
  isUnderWay(model, (change) => change.kind === 'line' && change.line.msisdn === msisdn);

/** A number of the stock that somebody has bought. */
export const isSold = (model: Model, msisdn: string) =>
  freeNumbers.some((number) => number.msisdn === msisdn) &&
  Boolean(lineByNumber(model, msisdn) || isOrdered(model, msisdn));

const holdersOf = ({ model, clock }: World) => {
  const now = clock.now().toISOString();
  const current = model.numberReservations.filter(({ endsAt }) => endsAt > now);
  return new Map(current.map(({ msisdn, holder }) => [msisdn, holder]));
};

/** Who keeps a number: visitors without an account are one to us. */
export const holderOf = (world: World, c: Context) => visitorOf(world, c)?.ssoId ?? '';

/** Free numbers of a class, without those that somebody keeps or has. */
export const listFreeNumbers = (world: World, inventoryGroup: string, pattern: string) => {
  const holders = holdersOf(world);
  return freeNumbers.filter(
    (number) =>
      number.inventoryGroup === inventoryGroup &&
      number.msisdn.includes(pattern) &&
      !holders.has(number.msisdn) &&
      !lineByNumber(world.model, number.msisdn),
  );
};

/** Keeps a free number; whoever has it already keeps it for longer. */
export const reserveNumber = (world: World, holder: string, msisdn: string) => {
  const { model, clock } = world;
  if (![...freeNumbers, ...model.terminatedNumbers].some((number) => number.msisdn === msisdn))
    refuseUnknown('Number');
  const isKept = (holdersOf(world).get(msisdn) ?? holder) !== holder;
  if (isKept || lineByNumber(model, msisdn) || isOrdered(model, msisdn))
    refuse(409, { errorCode: '409', errorMessage: 'The number is taken' });
  const endsAt = new Date(clock.now().getTime() + MINUTES_KEPT * 60_000).toISOString();
  model.numberReservations = [
    ...model.numberReservations.filter((reservation) => reservation.msisdn !== msisdn),
    { msisdn, holder, endsAt },
  ];
};

/** A number of the stock is bought by whom it is kept for, and as what it is. */
export const checkChosenNumbers = (world: World, holder: string, items: ServerCartItem[]) => {
  for (const item of items) {
    const msisdn = characteristicOf(item, 'msisdnNumber');
    const number = freeNumbers.find((each) => each.msisdn === msisdn);
    if (!number) continue;
    const offer = findOffer(item.product?.id ?? '');
    if (offer?.characteristics?.inventoryGroup !== number.inventoryGroup)
      refuse(400, { errorCode: '400', errorMessage: 'The number is of another class' });
    if (holdersOf(world).get(number.msisdn) !== holder)
      refuse(409, { errorCode: '409', errorMessage: 'The number is not reserved' });
  }
};

const refusePortIn = (referenceError: string) =>
  refuse(400, {
    errorCode: '400',
    errorMessage: 'The number can not be brought along',
    referenceError,
  });

/** Whether a number can come from another operator; the operator is checked where one is named. */
export const checkPortIn = (model: Model, msisdn: string, operatorId?: string) => {
  if (lineByNumber(model, msisdn)) refusePortIn('ESB_400.03');
  if (isOrdered(model, msisdn)) refusePortIn('ESB_400.02');
  const reason = refusedPortIns[msisdn];
  if (reason) refusePortIn(reason);
  const owner = Object.keys(donorPrefixes).find((key) =>
    msisdn.startsWith(donorPrefixes[key] ?? ''),
  );
  if (operatorId && owner && owner !== operatorId) refusePortIn('ESB_400.04');
};
