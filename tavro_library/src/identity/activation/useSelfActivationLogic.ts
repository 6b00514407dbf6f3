/*
 * Leads from a SIM number or a paid cart to an activated line. An order is found first, then
 * `submitPersonalDetails` opens a login session and hands out the link to its web page, and the
 * token from that page is finally sent with the order and the form. Order and form are held in the
 * live state, and also in the caller's storage if there is one, since the app's page may be gone
 * by the time the token comes. `triggerGovernmentAuthVerification` finishes a login on the same
 * page, `retrieveStoreData` one that was left.
 */
import { SELF_ACTIVATION_DIGIT_VALIDATION } from '../../checkout/identityRules';
import { fetchNationalities } from '../../foundation/calls/deliveryContent';
import { createGovernmentAuthSession } from '../../foundation/calls/governmentAuth';
import { getConfigs } from '../../foundation/configuration/configs';
import type { Translate } from '../../foundation/configuration/libraryConfig';
import { useFeedbackOperations } from '../../foundation/holders/feedback';
import { useLoadingCallbacks } from '../../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../../foundation/requests/apiResponse';
import { raise } from '../../foundation/requests/raise';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useLiveState } from '../../foundation/useLiveState';
import { useRequest } from '../../foundation/useRequest';
import { useOneAtATime } from '../../foundation/useOneAtATime';
import { useSelectionLoad } from '../../foundation/useSelectionLoad';
import {
  SelfActivationFieldsEnum as Field,
  SelfActivationStepEnum,
} from '../../foundation/values/activation';
import { ShoppingCartOrderValidationEnum } from '../../foundation/values/checkout';
import { buildGovernmentAuthLink } from '../approval/buildGovernmentAuthLink';
import { mapNationalityOptions } from '../nationalities';
import { useSelfActivationIdsQuery } from '../useIdTypesLogic';
import type { ActivationForm } from './activationForm';
import type { SelfActivationOrder } from './activationOrder';
import { submitBiometricValidation } from './biometricValidation';
import {
  type CheckoutActivationOrder,
  fetchEsimActivationDetails,
  mapCartEsimToOrder,
} from './cartEsim';
import { loadSimOrder } from './loadSimOrder';

/**
 * The same key is used to save, load and clear, so logins stored under an old key are not found
 * after a change.
 */
const PENDING_REQUEST = 'SELF_ACTIVATION_PENDING_REQUEST';

/**
 * The first kind comes from the number of a SIM card, the second from a cart.
 */
export type SelfActivatedOrder = SelfActivationOrder | CheckoutActivationOrder;

/** A login that was left for its web page, and what it is for. */
export interface PendingSelfActivationRequest {
  /**
   * Compared with the session that the web page reports; a login is only resumed if both are the
   * same.
   */
  sessionId: string;
  orderInfo: SelfActivatedOrder;
  formData: ActivationForm;
  isEsim?: boolean;
}

interface SelfActivationState {
  activeStep: SelfActivationStepEnum;
  orderDetails?: SelfActivatedOrder;
  formData?: ActivationForm;
  /** The page of the login, while it is wanted. */
  governmentLink?: string;
  /**
   * Stops a second `retrieveStoreData` from sending the same login again.
   */
  wasRestored: boolean;
}

/** A cart whose order is still on its way rejects with a reason of its own. */
async function loadCartOrder(shoppingCartId: string, msisdn: string) {
  const answer = await fetchEsimActivationDetails(shoppingCartId || raise());
  // The reason travels as the message of the error, which `submitPersonalDetails` compares with
  // `MissingOrder`. Other failures have no reason to give.
  if (answer.status === ResponseStatusEnum.ERROR) throw new Error(answer.errorType);
  // The number from the checkout wins over the one in the cart, and an empty one falls back to it.
  // With neither, the order is of no use and the load rejects.
  const order = mapCartEsimToOrder({ data: answer.data, msisdn });
  return order.msisdn ? order : raise();
}

/** Activates the line of a paid order: its buyer logs in with the national identity on a web page. */
export function useSelfActivationLogic({
  translator,
  language,
  shoppingCartId,
  loadData,
  saveData,
  shouldFetchDropdowns = true,
  formValues,
}: {
  translator: Translate;
  language: string;
  shoppingCartId: string;
  /** With `saveData`, a login survives that the page of the app doesn't. */
  loadData?: (key: string) => PendingSelfActivationRequest | null | undefined;
  saveData?: (key: string, value: PendingSelfActivationRequest | null) => void;
  shouldFetchDropdowns?: boolean;
  formValues?: ActivationForm;
}) {
  // The handlers read through `getState`, because the `state` they were created with may be
  // outdated when they run.
  const { state, getState, change } = useLiveState<SelfActivationState>(() => ({
    activeStep: SelfActivationStepEnum.SIM_DETAILS,
    wasRestored: false,
  }));
  const number = useRequest<SelfActivationOrder>();
  const cartOrder = useRequest<CheckoutActivationOrder>();
  const login = useRequest<{ sessionId: string; link: string }>();
  const validation = useRequest<void>();
  // Loading, the generic error and the reset all go through this list, so a further request has to
  // be added here to be covered by them.
  const requests = [number, cartOrder, login, validation];
  const oneLogin = useOneAtATime();

  // Another language alone loads nothing again.
  const countries = useSelectionLoad(shouldFetchDropdowns ? 'nationalities' : undefined, async () =>
    mapNationalityOptions(await requireAnswer(fetchNationalities(language))),
  );
  const { [Field.ID_NUMBER]: idNumber = '', [Field.ID_NUMBER_TYPE]: selectedIdType } =
    formValues ?? {};
  const { idsArray, idType } = useSelfActivationIdsQuery({
    language,
    idNumber,
    selectedIdType,
    isHookEnabled: shouldFetchDropdowns,
  });

  const { showLoading, hideLoading } = useFeedbackOperations();
  useLoadingCallbacks(
    requests.some(({ status }) => status === RequestStatusEnum.InProgress),
    { onLoadingStart: showLoading, onLoadingDone: hideLoading },
  );

  const triggerGovernmentAuthVerification = async ({
    iamToken,
    onSuccessCallback,
    data,
  }: {
    iamToken: string;
    onSuccessCallback?: () => void;
    data?: PendingSelfActivationRequest;
  }) => {
    // A restored login brings its own order and form; without one, those of the last submit count.
    const { orderDetails, formData } = getState();
    const order = data?.orderInfo ?? orderDetails;
    const form = data?.formData ?? formData;
    change({ governmentLink: undefined });
    const outcome = await validation.run(async () => {
      // Rejects inside the request, so that a missing form or order shows up as `operationFailed`.
      if (!form || !order?.orderId) return raise();
      const { success } = await submitBiometricValidation({
        iamToken,
        order,
        form,
        isNafath: false,
      });
      // An answer can arrive and still say no, which has to count as a failure too.
      return success ? undefined : raise();
    });
    // After a failure the stored login stays where it is, and the callback isn't called.
    if (outcome?.status !== RequestStatusEnum.Success) return;
    saveData?.(PENDING_REQUEST, null);
    onSuccessCallback?.();
  };

  const hasFailed = ({ status }: { status: RequestStatusEnum }) =>
    status === RequestStatusEnum.Error;
  return {
    activeStep: state.activeStep,
    // The hook itself only ever goes back to `SIM_DETAILS`, on a reset; the other moves are up to
    // the caller.
    changeActiveStep: (activeStep: SelfActivationStepEnum) => change({ activeStep }),
    orderDetails: state.orderDetails,
    governmentLink: state.governmentLink,
    dropdownOptions: {
      [Field.NATIONALITY]: countries.result ?? [],
      [Field.ID_NUMBER_TYPE]: idsArray,
    },
    idType: idType?.id,
    shouldShowIdTypeDropdown:
      idNumber.length === SELF_ACTIVATION_DIGIT_VALIDATION.idNumberDigits && !idType,
    isLoading: countries.isLoading,
    hasCountriesError: countries.hasFailed,
    hasNumberError: hasFailed(number),
    hasOrdersError: hasFailed(cartOrder),
    hasPersonalDetailSubmitError: hasFailed(login),
    operationFailed: hasFailed(validation),
    hasGenericError: requests.some(hasFailed),

    // An order found here is kept and takes precedence over the cart when the details are
    // submitted. A card whose package has no title in the shop counts as not found.
    validateActivationNumber: async (iccid: string) => {
      const found = await number.run(() =>
        loadSimOrder(iccid, { language, translate: translator, needsShopName: true }),
      );
      if (found?.result) change({ orderDetails: found.result });
    },

    submitPersonalDetails: ({
      form,
      checkoutInfo,
      onSuccessCallback,
    }: {
      form: ActivationForm;
      /** Finds the order by the basket, where none is known yet. */
      checkoutInfo?: { msisdn: string; isEsim: boolean };
      /** Gets the page of the login. */
      onSuccessCallback?: (link: string) => void;
    }) =>
      oneLogin(async () => {
        let { orderDetails } = getState();
        // An order that is already known is used again, so a repeated submit doesn't read the cart
        // a second time.
        if (!orderDetails && checkoutInfo) {
          const found = await cartOrder.run(() =>
            loadCartOrder(shoppingCartId, checkoutInfo.msisdn),
          );
          // Of an order that is still on its way, the login says too that it can't be opened yet.
          if (found?.error === ShoppingCartOrderValidationEnum.MissingOrder)
            await login.run(async () => raise());
          if (!found?.result) return;
          orderDetails = found.result;
          change({ orderDetails });
        }
        // Missing configuration, or a submit with neither an order nor `checkoutInfo`, rejects in
        // here and is therefore reported as a failed login.
        const opened = await login.run(async () => {
          const { selfActivation = raise() } = getConfigs();
          const { createSessionResponse } = await requireAnswer(
            createGovernmentAuthSession(form, orderDetails ?? raise(), selfActivation),
          );
          const { sessionId } = createSessionResponse.createSession_output;
          return { sessionId, link: buildGovernmentAuthLink(selfActivation, sessionId, language) };
        });
        if (!opened?.result || !orderDetails) return;
        const { sessionId, link } = opened.result;
        // Has to be saved before the link is handed out: the callback may leave the page, and
        // nothing after it is sure to run.
        saveData?.(PENDING_REQUEST, {
          sessionId,
          orderInfo: orderDetails,
          formData: form,
          isEsim: checkoutInfo?.isEsim,
        });
        // Keeps the form for a verification on this same page, which works without any storage.
        change({ formData: form, governmentLink: link });
        onSuccessCallback?.(link);
      }),

    triggerGovernmentAuthVerification,

    /** Goes on where the login was left for its web page. */
    retrieveStoreData: async (
      iamToken: string,
      sessionId: string,
      onSuccessCallback?: () => void,
    ) => {
      // Needs both storage functions, since a login that can be read but not cleared could be sent
      // again.
      if (!loadData || !saveData || getState().wasRestored) return;
      const data = loadData(PENDING_REQUEST);
      // Set before the first `await`, so that a second call made meanwhile returns at once. If
      // nothing was stored the flag stays false.
      if (data) change({ wasRestored: true });
      // Covers a missing login as well, whose session id is undefined. The failed run makes either
      // case visible as `operationFailed`.
      if (data?.sessionId !== sessionId) return void (await validation.run(async () => raise()));
      // Puts the restored order on display and lets a later verification without `data` find it.
      change({ formData: data.formData, orderDetails: data.orderInfo });
      await triggerGovernmentAuthVerification({ iamToken, onSuccessCallback, data });
    },

    // Leaves the caller's storage alone; a stored login is cleared only by a verification that
    // succeeds.
    reset: () => {
      oneLogin.leave();
      requests.forEach((request) => request.reset());
      countries.reload();
      change({
        activeStep: SelfActivationStepEnum.SIM_DETAILS,
        formData: undefined,
        orderDetails: undefined,
      });
    },
  };
}
