/*
 * Picks one of two forms for the buyer of an eSIM: needsOnlyNationality(basket) leads to the short
 * swap form, otherwise the longer one for a new line is drawn. Each variant computes its first
 * values once, feeds them to useLiveForm, and hands the live values to a registration hook of the
 * library. Options common to both come from useRegistrationOptions, whose proceedCallback submits
 * the checkout step. CustomerInformationForm then draws the sections, the form and what the hook
 * returned.
 */
import { useState } from 'react';
import {
  CheckoutStepIdentifierEnum,
  getBuyerIdentity,
  getCustomerInformationESimSwapValidationSchema,
  getCustomerInformationValidationSchema,
  getSelfActivationEsimSwapInitialValues,
  getSelfActivationFields,
  getSelfActivationSimSwapFields,
  needsOnlyNationality,
  SELF_ACTIVATION_INITIAL_VALUES,
  SelfActivationFieldsEnum as Field,
  useCheckoutBasketContext,
  useCheckoutEsimRegistration,
  useCheckoutEsimSwapRegistration,
  useFeatureTogglesContext,
  type ActivationForm,
  type CheckoutManager,
} from 'tavro_library';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { useTranslation } from '../../../texts';
import { CustomerInformationForm } from './CustomerInformationForm';
import { usePersonalDataFeedback } from './usePersonalDataFeedback';

interface CustomerInformationProps extends Pick<CheckoutManager, 'summary' | 'submitStep'> {
  shoppingCartId: string;
  /** The buyer's, as far as it is known. */
  userPhoneNumber: string;
}

/** Asks in the first checkout who gets an eSIM. Nothing that one buyer has typed is left for another. */
export function CustomerInformationWrapper(props: CustomerInformationProps) {
  // The customerId becomes the key of either variant, so another buyer mounts a new component.
  // Without it useState would keep the first values of the buyer before.
  const { customerId } = getBuyerIdentity(props.summary);
  const { basket } = useCheckoutBasketContext();
  return needsOnlyNationality(basket) ? (
    <CustomerInformationESimSwap key={customerId} {...props} />
  ) : (
    <CustomerVerification key={customerId} {...props} />
  );
}

/**
 * Turns the buyer's identity into form values under the field names, so that it can be spread over
 * the initial values of either variant.
 */
const readIdentity = (summary: CheckoutManager['summary']) => {
  const { customerId, customerIdType } = getBuyerIdentity(summary);
  return { [Field.ID_NUMBER]: customerId, [Field.ID_NUMBER_TYPE]: customerIdType };
};

/** What both variants tell their logic unit. */
function useRegistrationOptions(
  { submitStep, shoppingCartId }: CustomerInformationProps,
  formValues: ActivationForm,
  personalData: object = formValues,
) {
  // This is a hook called inside the arguments of another hook, so both variants have to call it
  // on each render, never under a condition.
  const { i18n } = useTranslation();
  const { updateBasket } = useCheckoutBasketContext();
  return {
    ...usePersonalDataFeedback(),
    language: i18n.language,
    formValues,
    shoppingCartId,
    updateBasket,
    // Sends personalData, which is the form's values unless the caller gave something else. It is
    // a closure of the current render, so it carries the values as they were when that render ran.
    // The promise is dropped; nothing here waits for the step.
    proceedCallback: () =>
      void submitStep({ id: CheckoutStepIdentifierEnum.PersonalData, payload: { personalData } }),
  };
}

/** For a new line: its owner's nationality and address. */
function CustomerVerification(props: CustomerInformationProps) {
  const { summary, userPhoneNumber } = props;
  const { enableEsimFormRegionField, enableSendContractCopyToEmail } = useFeatureTogglesContext();
  const { updatePersonalData } = useCheckoutBasketContext();
  const region = { regionFieldEnabled: enableEsimFormRegionField };
  // Later spreads win: defaults, then what the cart holds, then the identity. An earlier idNumber
  // makes the last spread false, which adds nothing, so the stored number and its type stay
  // together.
  const [initialValues] = useState(() => {
    const earlier = summary?.personalDataDetails?.personalData;
    return {
      ...SELF_ACTIVATION_INITIAL_VALUES,
      ...earlier,
      // The cart may have kept an address without saying whose it is.
      ...(!earlier?.idNumber && readIdentity(summary)),
    };
  });
  const form = useLiveForm(getCustomerInformationValidationSchema(region), initialValues);
  // The phone number goes into the submitted payload but not into formValues. As form.values is
  // spread after it, a phoneNumber in the form would replace it.
  const { retryFetch, ...unit } = useCheckoutEsimRegistration({
    ...useRegistrationOptions(props, form.values, { phoneNumber: userPhoneNumber, ...form.values }),
    updateBasketPersonalData: (data) => updatePersonalData(data, false),
    handleAddressValues: form.changeAll,
    areAddressValuesValid: !form.errors.idNumber,
  });
  // Drops the email field when its toggle is off. A section stays in the list even if that leaves
  // it without fields.
  const sections = getSelfActivationFields(region).map((section) => ({
    ...section,
    sectionFields: section.sectionFields.filter(
      (field) => field !== Field.EMAIL || enableSendContractCopyToEmail,
    ),
  }));
  return (
    <CustomerInformationForm
      sections={sections}
      form={form}
      unit={{ ...unit, retry: retryFetch }}
    />
  );
}

/** For a line that gets an eSIM in place of its SIM: only the nationality. */
function CustomerInformationESimSwap(props: CustomerInformationProps) {
  const { updatePersonalData } = useCheckoutBasketContext();
  // Unlike the variant for a new line, this one doesn't read earlier personal data from the
  // summary; the identity is laid over the defaults.
  const [initialValues] = useState(() => ({
    ...getSelfActivationEsimSwapInitialValues(),
    ...readIdentity(props.summary),
  }));
  const form = useLiveForm(getCustomerInformationESimSwapValidationSchema(), initialValues);
  const unit = useCheckoutEsimSwapRegistration({
    ...useRegistrationOptions(props, form.values),
    updateBasketPersonalData: (data) => updatePersonalData(data, true),
  });
  return (
    <CustomerInformationForm
      sections={getSelfActivationSimSwapFields({ includeEmail: false })}
      form={form}
      unit={unit}
    />
  );
}
