import { randomInt, randomUUID } from 'node:crypto';
import { buyersIdOf } from './carts';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import type { IdentityCheck } from './records/requests';
import { refuse } from './refusal';
import type { World } from './world';

const MINUTES_TO_ANSWER = 3;
const IDENTITY_NUMBER = /^[12]\d{9}$/;

/** Asks the holder of an identity document in the government's app, beside the phone. */
export const askForApproval = ({ model, clock, events }: World, idNumber: string) => {
  if (!IDENTITY_NUMBER.test(idNumber))
    refuse(400, { errorCode: '400', errorMessage: 'No such identity number' });
  const check: IdentityCheck = {
    transactionId: randomUUID(),
    idNumber,
    numberToPick: String(randomInt(100)).padStart(2, '0'),
    state: 'waiting',
    endsAt: clock.now().getTime() + MINUTES_TO_ANSWER * 60_000,
  };
  model.identityChecks.push(check);
  events.emit('approval', { idNumber, numberToPick: check.numberToPick });
  return check;
};

/** What the person does there with what was asked last. */
export const answerApproval = ({ model, clock }: World, idNumber: string, isGiven: boolean) => {
  const check =
    model.identityChecks.findLast((each) => each.idNumber === idNumber) ??
    refuse(404, { errorCode: '404', errorMessage: 'This person was not asked for anything' });
  if (check.state !== 'waiting' || check.endsAt < clock.now().getTime())
    refuse(409, { errorCode: '409', errorMessage: 'It is too late to answer' });
  check.state = isGiven ? 'accepted' : 'rejected';
  if (isGiven) check.token = randomUUID();
};

/** Whether a token came of an approval or a login by this person. */
export const isVouchedFor = (
  { identityChecks, identityLogins }: Model,
  token: string | undefined,
  idNumber: string | undefined,
) =>
  [...identityChecks, ...identityLogins].some(
    (check) => check.token !== undefined && check.token === token && check.idNumber === idNumber,
  );

/** An order takes only the token that came of its own buyer's approval. */
export const checkApproval = (
  { model }: World,
  cart: Cart,
  characteristics: readonly { name: string; value?: string }[] = [],
) => {
  const read = (wanted: string) => characteristics.find(({ name }) => name === wanted)?.value;
  const [token, transactionId] = [read('iamToken'), read('iamTransactionId')];
  const isGiven = model.identityChecks.some(
    (check) => check.token === token && check.transactionId === transactionId,
  );
  if (token && !(isGiven && isVouchedFor(model, token, buyersIdOf(cart))))
    refuse(400, { errorCode: '400', errorMessage: 'The buyer has not approved with this token' });
};
