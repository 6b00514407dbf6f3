/*
 * Recognises a guest's SIM swap by the steps of a checkout, and supplies the starting values and
 * the visible fields of a self-activation form.
 */
import { SelfActivationFieldsEnum } from '../values/activation';
import { CheckoutStepIdentifierEnum } from '../values/checkout';

/** Whether a guest changes the SIM of a line, whose data then mustn't be filled in. */
export const isSimSwapAsGuest = (steps: readonly { id: string; isGuestSimSwap?: boolean }[]) =>
  steps.some(
    ({ id, isGuestSimSwap }) =>
      id === CheckoutStepIdentifierEnum.IdentityIdValidation && isGuestSimSwap === true,
  );

/**
 * Without the e-mail its key is absent, not empty.
 */
export const getSelfActivationEsimSwapInitialValues = (includeEmail = false) => ({
  [SelfActivationFieldsEnum.ID_NUMBER]: '',
  [SelfActivationFieldsEnum.ID_NUMBER_TYPE]: '',
  [SelfActivationFieldsEnum.NATIONALITY]: '',
  ...(includeEmail && { [SelfActivationFieldsEnum.EMAIL]: '' }),
});

/**
 * Takes the same `includeEmail` choice as the starting values; if the two differ, the e-mail field
 * is shown without a starting value.
 */
export const getSelfActivationSimSwapFields = ({ includeEmail }: { includeEmail?: boolean }) => [
  {
    title: 'checkout.step.customer.information.title.personalInfo',
    sectionFields: [
      SelfActivationFieldsEnum.NATIONALITY,
      ...(includeEmail ? [SelfActivationFieldsEnum.EMAIL] : []),
    ],
  },
];
