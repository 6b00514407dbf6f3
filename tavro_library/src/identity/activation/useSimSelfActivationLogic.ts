/*
 * Leads through the activation of an ordered SIM and holds the state its steps share: the step
 * index, the order found by ICCID, the approval token and the result of the biometric validation.
 * validateICCID has to find an order first, since the validation does nothing without one and the
 * ID types are queried with its customer's data. The order also fills the form, which belongs to
 * the caller and is read at the moment it is needed. The token is kept so that a refused
 * validation can be sent again with it.
 */
import { useState } from 'react';
import { defaultTypeIdentifiers, IdTypeEnum } from '../../checkout/identityRules';
import { fetchNationalities } from '../../foundation/calls/deliveryContent';
import { fetchReferenceData, ReferenceDataTypeEnum } from '../../foundation/calls/referenceData';
import { getConfigs } from '../../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useLatest } from '../../foundation/useLiveState';
import { useRequest } from '../../foundation/useRequest';
import { useSelectionLoad } from '../../foundation/useSelectionLoad';
import {
  SELF_ACTIVATION_STEPS,
  SelfActivationFieldsEnum as Field,
} from '../../foundation/values/activation';
import { DEFAULT_SAUDI_COUNTRY_ID } from '../../foundation/values/nationalities';
import { resolveNafathServiceName } from '../approval/nafathServiceNames';
import { mapNationalityOptions } from '../nationalities';
import { useSelfActivationIdsQuery } from '../useIdTypesLogic';
import type { ActivationForm } from './activationForm';
import { mapRegionOptions, type SelfActivationOrder } from './activationOrder';
import { type BiometricValidationResult, submitBiometricValidation } from './biometricValidation';
import { loadSimOrder } from './loadSimOrder';

/**
 * An index and not a count: a list of four steps would give 3.
 */
const LAST_STEP = SELF_ACTIVATION_STEPS.length - 1;

/** Activates an ordered SIM: by its ICCID, its customer's data and an approval in the government's app. */
export function useSimSelfActivationLogic({
  language,
  formData,
  updateFormData,
  biometricSuccessCallback,
  ...callbacks
}: LoadingCallbacks & {
  language: string;
  formData: ActivationForm;
  /** Takes the place of the whole form. */
  updateFormData: (form: ActivationForm) => void;
  biometricSuccessCallback: () => void;
}) {
  const { isTvr7354Enabled } = useFeatureTogglesContext();
  const [activeStepIndex, setActiveStepIndex] = useState(0);
  const [iamToken, setIamToken] = useState('');
  const [forcedNationality, setForcedNationality] = useState('');
  // validateICCID needs the form after an await, when the formData of its own render may be out of
  // date.
  const getForm = useLatest(formData);
  const sim = useRequest<SelfActivationOrder>();
  const validation = useRequest<BiometricValidationResult>();
  const order = sim.result;

  // Another language alone loads nothing again.
  const countries = useSelectionLoad('nationalities', async () =>
    mapNationalityOptions(await requireAnswer(fetchNationalities(language))),
  );
  // The regions are wanted only with the toggle on; without it the selection is undefined.
  const regions = useSelectionLoad(isTvr7354Enabled ? 'regions' : undefined, async () =>
    mapRegionOptions(
      await requireAnswer(fetchReferenceData(ReferenceDataTypeEnum.REGION_LIST)),
      language,
    ),
  );
  const idTypes = useSelfActivationIdsQuery({
    language,
    idNumber: order?.customerInfo?.idNumber ?? '',
    selectedIdType: order?.customerInfo?.idNumberType,
  });
  const haveIdTypesFailed = idTypes.status === RequestStatusEnum.Error;

  useLoadingCallbacks(
    [idTypes, countries, sim, validation].some(
      ({ status }) => status === RequestStatusEnum.InProgress,
    ),
    callbacks,
  );

  // The token comes as an argument because setIamToken shows only in the next render; a call right
  // after it would still read the old one from the state.
  const validateBiometricData = async (token: string) => {
    if (!order) return;
    const form = getForm();
    const outcome = await validation.run(() =>
      submitBiometricValidation({
        iamToken: token,
        order,
        form,
        isNafath: true,
        regionName: regions.result?.find(({ id }) => id === form.region)?.name,
      }),
    );
    // A request that was answered can still carry a refusal, so success is read from the result
    // and not from the request's status.
    if (outcome?.result?.success) biometricSuccessCallback();
  };
  // Only an explicit false is a refusal. Before the first run there is no result, and undefined
  // must not show an error.
  const isRefused = validation.result?.success === false;

  return {
    orderDetails: order,
    activeStep: SELF_ACTIVATION_STEPS[activeStepIndex],
    activeStepIndex,
    // Going back from index 0 stays at 0.
    goBack: () => setActiveStepIndex((index) => Math.max(index - 1, 0)),
    submitStep: () => setActiveStepIndex((index) => Math.min(index + 1, LAST_STEP)),
    genericError: { hasError: isRefused, error: validation.result?.errorType },
    hasNumberError: sim.status === RequestStatusEnum.Error,
    hasPersonalDetailsDataError: haveIdTypesFailed || countries.hasFailed || regions.hasFailed,
    dropdownOptions: {
      [Field.NATIONALITY]: countries.result ?? [],
      [Field.ID_NUMBER_TYPE]: idTypes.idsArray,
      [Field.REGION]: regions.result ?? [],
    },
    idType: idTypes.idType,
    forcedNationality,
    nafathServiceName: resolveNafathServiceName(order?.orderType, order?.donorOperator),

    /** Also fills the form with what the order says of its customer. */
    validateICCID: async (iccid: string) => {
      const { translate } = getConfigs();
      const found = await sim.run(() => loadSimOrder(iccid, { language, translate }));
      const customer = found?.result?.customerInfo;
      // Without a customer the form and the forced nationality stay as they were.
      if (!customer) return;
      const isSaudi = customer.idNumberType === defaultTypeIdentifiers[IdTypeEnum.SAUDI].id;
      const nationality = isSaudi ? DEFAULT_SAUDI_COUNTRY_ID : '';
      // Also where the card before was a Saudi's: this customer chooses for themselves.
      setForcedNationality(nationality);
      // The update replaces the whole form, so the current fields are spread first; those named
      // after them take the order's values and the rest keep what was entered.
      updateFormData({
        ...getForm(),
        idNumber: customer.idNumber,
        idNumberType: customer.idNumberType,
        birthdate: customer.birthDate,
        nationality,
      });
    },

    handleValidateBiometricData: async ({ iamToken: token }: { iamToken: string }) => {
      setIamToken(token);
      await validateBiometricData(token);
    },
    retryBiometricDataValidation: () => validateBiometricData(iamToken),

    /** Tries again what has failed; without a failure it forgets the order. */
    reset: () => {
      // A refusal goes first, and each call deals with one failure only: the order and the
      // validation are forgotten only when neither a refusal nor failed ID types are left to
      // retry.
      if (isRefused) return void validateBiometricData(iamToken);
      if (haveIdTypesFailed) return idTypes.fetchAllIdTypes();
      sim.reset();
      return validation.reset();
    },
    retryPersonalDetailsFormDataFetch: () => {
      // These checks are independent, so one call repeats every load that has failed and leaves
      // the others with their data.
      if (haveIdTypesFailed) idTypes.fetchAllIdTypes();
      if (countries.hasFailed) countries.reload();
      if (regions.hasFailed) regions.reload();
    },
  };
}
