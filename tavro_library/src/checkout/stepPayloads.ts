import { numberCleanup } from '../foundation/helpers/phoneNumbers';
import { getJWTMsisdn } from '../foundation/session/jwtMsisdn';
import { getSession } from '../foundation/session/sessionStore';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { getIdentityPhoneNumber } from './getIdentityPhoneNumber';
import type { CheckoutStep } from './checkoutSteps';
import type { CheckoutStepPayload } from './checkoutContexts';
import type { CheckoutSummary, IdentityDetails, ProvenNumber } from './checkoutSummary';
import { getBuyerIdentity } from './getBuyerIdentity';

const Step = CheckoutStepIdentifierEnum;

/** Where the summary keeps what each step hands over. */
const summaryKeys: Readonly<Record<CheckoutStepIdentifierEnum, keyof CheckoutSummary>> = {
  [Step.ContactOtp]: 'contactOtpDetails',
  [Step.ServiceVerification]: 'serviceConfigurationDetails',
  [Step.GovernmentVerification]: 'governmentVerificationDetails',
  [Step.NumberSelection]: 'numberSelectionDetails',
  [Step.Delivery]: 'deliveryDetails',
  [Step.PersonalData]: 'personalDataDetails',
  [Step.Payment]: 'paymentDetails',
  [Step.IdentityIdValidation]: 'identityIdValidationDetails',
  [Step.IdentityMsisdnValidation]: 'identityMsisdnValidationDetails',
  [Step.IamAuthentication]: 'iamAuthenticationDetails',
  [Step.AdminSelection]: 'adminSelectionDetails',
  [Step.Otp]: 'checkoutOtpDetails',
  [Step.SubmitSummary]: 'submitSummaryDetails',
  [Step.SubscriptionDesignation]: 'subscriptionDesignationDetails',
  [Step.RegisteredNumberValidation]: 'registeredNumberValidationDetails',
  [Step.DiscountSelection]: 'checkoutDiscountSelectionDetails',
};

/** They prove the contact number that was given with the identity. */
const ABOUT_THE_NUMBER = [Step.RegisteredNumberValidation, Step.ServiceVerification];
const ABOUT_THE_BUYER = [
  Step.IdentityMsisdnValidation,
  ...ABOUT_THE_NUMBER,
  Step.GovernmentVerification,
  Step.PersonalData,
  Step.IamAuthentication,
  Step.Delivery,
];

/** Somebody else may live at the same address. */
const forgetRecipient = ({ deliveryDetails }: CheckoutSummary) => {
  if (!deliveryDetails) return undefined;
  const { contactName, phoneNumber, emailAddress, additionalInfo, agentReferralCode, ...address } =
    deliveryDetails.address;
  return { address };
};

const getSignedInNumber = () => getSession().msisdn || getJWTMsisdn();

/**
 * For whom something is bought, in a checkout that is taken up again. The line that a basket names
 * counts where its checkout asks for one: what it was named for may have left the basket, and gifts and
 * recharges name theirs otherwise. Whoever has proven a number is signed in with it.
 */
export function takeUpLine(
  summary: CheckoutSummary | undefined,
  steps: readonly Pick<CheckoutStep, 'id' | 'isComplete'>[],
): CheckoutSummary {
  const phoneNumber = getSignedInNumber();
  const isProven = steps.some(({ id, isComplete }) => id === Step.ContactOtp && isComplete);
  return {
    ...summary,
    ...(!steps.some(({ id }) => id === Step.SubscriptionDesignation) && {
      subscriptionDesignationDetails: undefined,
    }),
    ...(isProven && phoneNumber && { contactOtpDetails: { phoneNumber } }),
  };
}

const isOther = (earlier?: string, given?: string) =>
  Boolean(earlier && given) && earlier !== given;

/** Where the first number comes from decides what the buyer approves. */
const getOrigin = ({ numberSelectionDetails }: CheckoutSummary) => {
  const [number] = numberSelectionDetails?.selectedNumbers ?? [];
  return number && `${number.isNewNumber} ${Boolean(number.isVEK)}`;
};

const readNumber = (summary: CheckoutSummary, id: CheckoutStepIdentifierEnum): string | undefined =>
  (summary[summaryKeys[id]] as Partial<ProvenNumber> | undefined)?.phoneNumber;

/**
 * The steps that another identity makes worthless, another number to reach the same person, or a
 * number from elsewhere.
 */
function listOutdatedSteps(summary: CheckoutSummary, { id, payload }: CheckoutStepPayload) {
  if (id === Step.NumberSelection) {
    const next = { numberSelectionDetails: payload } as CheckoutSummary;
    return isOther(getOrigin(summary), getOrigin(next)) ? [Step.IamAuthentication] : [];
  }
  if (id === Step.ContactOtp) {
    const earlier = summary.contactOtpDetails?.phoneNumber;
    // These went on with the number that was proven first.
    return isOther(earlier, (payload as Partial<ProvenNumber> | undefined)?.phoneNumber)
      ? [Step.ServiceVerification, Step.GovernmentVerification].filter(
          (step) => readNumber(summary, step) === earlier,
        )
      : [];
  }
  if (id !== Step.IdentityIdValidation && id !== Step.IdentityMsisdnValidation) return [];
  const { customerId, phoneNumber } = (payload ?? {}) as Partial<IdentityDetails>;
  if (isOther(getBuyerIdentity(summary).customerId, customerId)) return ABOUT_THE_BUYER;
  const earlier = getIdentityPhoneNumber(summary);
  // A cart that is taken up again may name who receives it, but not who has said so: only the number
  // that they are signed in with tells them from the next buyer.
  if (!earlier && phoneNumber && summary.deliveryDetails && phoneNumber !== getSignedInNumber())
    return [Step.Delivery];
  return isOther(earlier, phoneNumber) ? ABOUT_THE_NUMBER : [];
}

const forgetSteps = (
  summary: CheckoutSummary,
  ids: readonly CheckoutStepIdentifierEnum[],
): CheckoutSummary => ({
  ...summary,
  ...Object.fromEntries(ids.map((id) => [summaryKeys[id], undefined])),
  ...(ids.includes(Step.Delivery) && { deliveryDetails: forgetRecipient(summary) }),
  stepsToRepeat: [...(summary.stepsToRepeat ?? []), ...ids],
});

const PROVE_A_NUMBER: readonly CheckoutStepIdentifierEnum[] = [
  Step.ContactOtp,
  ...ABOUT_THE_NUMBER,
];

/**
 * The number that a delivery was first offered is one that the buyer has proven. With another one proven
 * in its place, the buyer says again whom to call at the door.
 */
function forgetNumberAtDoor(summary: CheckoutSummary, next: CheckoutSummary): CheckoutSummary {
  const atDoor = numberCleanup({ msisdn: summary.deliveryDetails?.address.phoneNumber });
  const isProven = (known: CheckoutSummary) =>
    PROVE_A_NUMBER.some((id) => numberCleanup({ msisdn: readNumber(known, id) }) === atDoor);
  const isGivenUp = atDoor && isProven(summary) && !isProven(next);
  if (!isGivenUp || !next.deliveryDetails) return next;
  const { phoneNumber, ...address } = next.deliveryDetails.address;
  return {
    ...next,
    deliveryDetails: { address },
    stepsToRepeat: [...(next.stepsToRepeat ?? []), Step.Delivery],
  };
}

/** Who buys has to be said again, and all that follows from it. */
export const forgetBuyer = (summary: CheckoutSummary = {}) =>
  forgetSteps(summary, [Step.IdentityIdValidation, ...ABOUT_THE_BUYER]);

/**
 * What a step hands over takes the place of all that the summary knew of it. Nothing that was said or
 * proven by one buyer stays for another.
 */
export function takeStepPayload(
  summary: CheckoutSummary = {},
  step: CheckoutStepPayload,
): CheckoutSummary {
  const next = forgetNumberAtDoor(summary, {
    ...forgetSteps(summary, listOutdatedSteps(summary, step)),
    [summaryKeys[step.id]]: step.payload,
  });
  const isDone = (id: CheckoutStepIdentifierEnum) =>
    id === step.id ||
    // Some forms ask for the number together with the identity.
    (id === Step.IdentityMsisdnValidation && getIdentityPhoneNumber(next) !== '');
  return { ...next, stepsToRepeat: next.stepsToRepeat?.filter((id) => !isDone(id)) };
}
