/*
 * Feeds checkout steps one after another to `takeStepPayload`, each result being the summary that
 * the next step starts from. What counts is what the last step leaves of earlier answers and which
 * steps it puts into `stepsToRepeat`.
 */
import type { DeliveryAddressRecord } from '../catalogue/cartUpdateRecords';
import { getSession, setSession } from '../foundation/session/sessionStore';
import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import type { CheckoutSummary } from './checkoutSummary';
import { takeStepPayload } from './stepPayloads';

const [FIRST, SECOND, FRIENDS] = ['966500000001', '966512345678', '966587654321'];
/**
 * The customer stays the same throughout, so only the number can make earlier steps outdated.
 */
const identity = (phoneNumber?: string) => ({ customerId: '1023456789', phoneNumber });
const home = { address: 'Olaya Street', contactName: 'Noura' };

test.each([
  ['the number proven first', Step.ContactOtp, Step.ContactOtp],
  [
    'the number given with the identity',
    Step.RegisteredNumberValidation,
    Step.IdentityIdValidation,
  ],
])('whoever changes %s says again whom to call at the door', (_what, provingStep, changingStep) => {
  /** What is left of the delivery, and whether it is asked for again. */
  const deliverTo = (atDoor: string, nextNumber: string) => {
    // The last step replaces the proven number, or drops it by making the registered number
    // outdated. The number in the identity itself proves nothing, so it can't keep the one at the
    // door.
    const { deliveryDetails, stepsToRepeat } = [
      { id: Step.IdentityIdValidation, payload: identity(FIRST) },
      { id: provingStep, payload: { phoneNumber: FIRST } },
      { id: Step.Delivery, payload: { address: { ...home, phoneNumber: atDoor } } },
      { id: changingStep, payload: identity(nextNumber) },
    ].reduce<CheckoutSummary>(takeStepPayload, {});
    return [deliveryDetails?.address, stepsToRepeat?.includes(Step.Delivery) ?? false];
  };
  // "0500000001" is FIRST in its local form; both are cleaned up before they are compared. A
  // friend's number was never proven, so it outlives the change.
  expect(deliverTo('0500000001', SECOND)).toEqual([home, true]);
  expect(deliverTo(FRIENDS, SECOND)).toEqual([{ ...home, phoneNumber: FRIENDS }, false]);
  expect(deliverTo(FIRST, FIRST)).toEqual([{ ...home, phoneNumber: FIRST }, false]);
});

test.each([
  ['at once', [Step.IdentityIdValidation]],
  ['after the identity', [Step.IdentityIdValidation, Step.IdentityMsisdnValidation]],
])('a cart that is taken up names who receives it only to who has said so: %s', (_when, ids) => {
  // The cart doesn't say who named its recipient, so the signed-in number is what the first given
  // number is compared with.
  setSession({ ...getSession(), msisdn: FIRST });
  /** The last of the steps asks for the number. */
  const goOnAs = (phoneNumber: string) => {
    const steps = ids.map((id) => ({
      id,
      payload: identity(id === ids.at(-1) ? phoneNumber : ''),
    }));
    const address = { ...home, phoneNumber: FIRST } as DeliveryAddressRecord;
    const { deliveryDetails, stepsToRepeat } = steps.reduce<CheckoutSummary>(takeStepPayload, {
      deliveryDetails: { address },
    });
    return [deliveryDetails?.address.contactName, stepsToRepeat?.includes(Step.Delivery) ?? false];
  };
  expect(goOnAs(FIRST)).toEqual(['Noura', false]);
  expect(goOnAs(SECOND)).toEqual([undefined, true]);
});

test('what vouches for a contact number is asked for again with the next one', () => {
  const { stepsToRepeat, governmentVerificationDetails } = [
    { id: Step.ContactOtp, payload: { phoneNumber: FIRST } },
    { id: Step.GovernmentVerification, payload: { phoneNumber: FIRST } },
    { id: Step.ServiceVerification, payload: { phoneNumber: FRIENDS } },
    { id: Step.ContactOtp, payload: { phoneNumber: SECOND } },
  ].reduce<CheckoutSummary>(takeStepPayload, {});
  // Only the government check went on with FIRST. The service check used another number and stays.
  expect(stepsToRepeat).toEqual([Step.GovernmentVerification]);
  expect(governmentVerificationDetails).toBeUndefined();
});
