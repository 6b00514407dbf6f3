import { toHijriIsoDate } from 'tavro_library';
import { lineByNumber, personByNumber } from '../model';
import { isSimUnderWay } from '../orders';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import { refuse } from '../refusal';
import { refusedIdentities } from '../seed/identities';

const MONTH = 'YYYY-MM'.length;

/** A person's month of birth as the checks send it: by either calendar. */
const monthsOf = (birthDate: string) => {
  const dayFirst = birthDate.split('-').reverse().join('/');
  return [birthDate, toHijriIsoDate(dayFirst)].map((date) => date.slice(0, MONTH));
};

const refuseHolder = () =>
  refuse(400, { errorCode: 'COJ-E032', errorMessage: 'The number is registered to another id' });

const checkMayBuy = (id: string) => {
  const refusal = refusedIdentities[id];
  if (refusal) refuse(400, { errorCode: refusal.errorCode, errorMessage: refusal.reason });
};

export const checkIdentity = (
  { people }: Model,
  { id, birthDate }: { id: string; birthDate: string },
) => {
  checkMayBuy(id);
  const person = people.find(({ identity }) => identity.id === id);
  if (person && !monthsOf(person.birthDate).includes(birthDate.slice(0, MONTH)))
    refuse(400, { errorCode: 'COJ-E033', errorMessage: 'The birth date is another one' });
};

/**
 * The number to reach a buyer by is their own, as far as we know whose it is. Where it names the line
 * that gets another SIM, it has to be one of theirs.
 */
export const checkContact = (
  model: Model,
  { id, contactNumber, isForLine }: { id: string; contactNumber: string; isForLine: boolean },
) => {
  const isKnown = Boolean(personByNumber(model, contactNumber)?.identity.id);
  if (isKnown || isForLine) checkHolder(model, contactNumber, id);
  if (!isForLine) return;
  const line = lineByNumber(model, contactNumber) ?? refuseHolder();
  if (isSimUnderWay(model, line))
    refuse(400, { errorCode: 'COJ-E034', errorMessage: 'An order for the line is under way' });
};

const ABOUT_THE_NUMBER = ['registered_number_validation', 'service_verification'];
const ABOUT_THE_BUYER = ['identity_msisdn_validation', ...ABOUT_THE_NUMBER];

const forgetSteps = (cart: Cart, steps: readonly string[]) => {
  cart.passedSteps = cart.passedSteps?.filter((step) => !steps.includes(step));
};

/** Where the buyer lives, and who receives the parcel. */
const ADDRESSES: (string | undefined)[] = ['personal_address', 'postal_address'];

/** What was told and proven before doesn't count for somebody else, nor for another number. */
const forgetFormer = (cart: Cart, { id, contactNumber }: NonNullable<Cart['buyer']>) => {
  const { buyer, contactMedium, characteristics } = cart;
  if (contactNumber && contactNumber !== buyer?.contactNumber) forgetSteps(cart, ABOUT_THE_NUMBER);
  if (!buyer?.id || buyer.id === id) return;
  forgetSteps(cart, ABOUT_THE_BUYER);
  cart.contactMedium = contactMedium?.filter(({ mediumType }) => !ADDRESSES.includes(mediumType));
  cart.characteristics = characteristics?.filter(({ name }) => !name.startsWith('iam'));
  delete cart.buyer;
};

/** Who buys from now on, as far as they were told. */
export const setBuyer = (cart: Cart, buyer: NonNullable<Cart['buyer']>) => {
  forgetFormer(cart, buyer);
  cart.buyer = { ...cart.buyer, ...buyer };
};

/** A code that vouches for an identity goes only to a number of that person's. */
export const checkHolder = (model: Model, msisdn: string, id: string) => {
  checkMayBuy(id);
  if (personByNumber(model, msisdn)?.identity.id !== id) refuseHolder();
};
