import { useContext, useEffect, useEffectEvent } from 'react';
import { AnalyticsEventNamesEnum } from '../../foundation/analytics/eventNames';
import { useAnalytics } from '../../foundation/analytics/useAnalytics';
import {
  type CheckoutDetail,
  createCheckoutPayment,
  submitCheckout,
} from '../../foundation/calls/checkoutManagement';
import { SystemEnum } from '../../foundation/configuration/clientValues';
import { getConfigs } from '../../foundation/configuration/configs';
import { FeatureTogglesContext } from '../../foundation/flags/FeatureToggles';
import { isCardPayment, isIosApplePay } from '../../foundation/helpers/payments';
import { canStillBeOrdered } from '../../foundation/holders/orderRecords';
import { type ApiError, ResponseStatusEnum } from '../../foundation/requests/apiResponse';
import { useRefreshToken } from '../../foundation/session/useRefreshToken';
import { useLatest, useLiveState } from '../../foundation/useLiveState';
import { PaymentFlow } from '../../foundation/values/paymentFlows';
import {
  CheckoutPaymentErrorCodeEnum,
  PayforServiceCommandEnum,
} from '../../foundation/values/payments';
import {
  findEarlierOrder,
  findLeftOrder,
  findPaidOrder,
  mustWait,
  type OrderOutcome,
  type UnclearOrder,
  placeOrder,
} from '../placeOrder';
import type { SavedCard } from '../savedCards';
import { mapCheckoutSubmitError } from '../useOrder';
import type { CardDetails } from './gatewayFields';
import { buildPayfortAutoSubmitForm, isCardTaken } from './gatewayPages';
import { toCheckoutPaymentErrorCode, toPayfortErrorCode, UNCLEAR_PAYMENT } from './paymentErrors';
import {
  canStartCard,
  hasPaymentFailed,
  isPaymentReadyState,
  type PaymentResult,
} from './paymentStates';
import { submitTokenPayment } from './submitTokenPayment';
import type { PaymentToken } from './submissionDetails';
import { type CheckoutPaymentParams, usePaymentParams } from './usePaymentParams';
import { isWaitingForApproval } from './vekPayErrors';

interface Payment {
  result: PaymentResult;
  /** The operation under way. */
  running?: symbol;
  /** What the back end has opened for the cart. */
  paymentId?: string;
  /** By which the gateway knows what this payment is for. */
  accessCode?: string;
  rememberMe?: boolean;
  payfortHtml?: string;
  threeDSecureUrl?: string;
  merchantSession?: object;
}

interface Preparation {
  details?: CheckoutDetail[];
  /** Opens another payment, also where one is open. */
  isNew?: boolean;
}

const {
  Waiting,
  PreparingPayment,
  ReadyToProcessPayment,
  ReadyToProcessToken,
  SubmittingPaymentToken,
  SubmittingCommonPayment,
  SecureValidation,
  ValidatingOtp,
  FailedPaymentMethodUpdate,
  FailedPaymentEntryCreation,
  FailedMerchantValidation,
  FailedTokenSubmission,
  FailedSecureValidation,
  FailedCommonPaymentSubmission,
  Done,
  Closed,
} = PaymentFlow;

const toUnclear = (status: PaymentFlow, { isStillUnclear }: UnclearOrder): PaymentResult => ({
  status,
  errorCode: UNCLEAR_PAYMENT,
  isStillUnclear,
});

const toFailure = (status: PaymentFlow, refusal?: ApiError): PaymentResult => ({
  status,
  errorCode: toCheckoutPaymentErrorCode(refusal?.errorCode),
  errorMessage: mapCheckoutSubmitError(refusal?.errorCode),
  refusal,
});

/**
 * Pays for a server cart, by whichever method: the state machine behind every payment. It does one
 * thing at a time, and what is asked of it meanwhile is left out. Every operation ends in a state,
 * never in a rejection. A try after a failure begins anew, and first looks whether the one before went
 * through after all.
 */
export function useCheckoutPaymentEngine(given: CheckoutPaymentParams) {
  const { enableAllServicePayfortAccessCodesEqual, isTvr6611Enabled } =
    useContext(FeatureTogglesContext);
  const areAccessCodesEqual = Boolean(enableAllServicePayfortAccessCodesEqual);
  const params = usePaymentParams(given);
  const getParams = useLatest(params);
  const { logEvent } = useAnalytics();
  const { refreshToken } = useRefreshToken();
  const { state, getState, change } = useLiveState<Payment>(() => ({
    result: { status: Waiting },
  }));
  const { result } = state;

  const finish = async (outcome: PaymentResult, found: Partial<Payment> = {}) => {
    const { status, errorCode, errorMessage, refusal } = outcome;
    const isUnexplained =
      refusal && (!errorCode || errorCode === CheckoutPaymentErrorCodeEnum.COJ_030);
    // Another try would be refused, too: the buyer is told of that step, and not of the payment.
    const isLedBack = isUnexplained && (await getParams().reopenStep?.());
    // "Nothing was paid" would be said of all that was tried.
    const isEarlierUnclear =
      hasPaymentFailed(status) &&
      errorCode !== UNCLEAR_PAYMENT &&
      canStillBeOrdered(getParams().shoppingCartId);
    const failure = isEarlierUnclear ? { ...outcome, isEarlierUnclear } : outcome;
    const result = isLedBack ? { status: Waiting } : failure;
    change({ ...found, result, running: undefined });
    if (hasPaymentFailed(status))
      logEvent(AnalyticsEventNamesEnum.PURCHASE_FAILED, {
        reason: { status, errorCode, errorMessage },
      });
  };

  const alone =
    <Given extends unknown[]>(
      failure: PaymentFlow,
      operation: (...given: Given) => Promise<void>,
    ) =>
    async (...given: Given) => {
      if (getState().running) return getState().result;
      const running = Symbol('payment operation');
      change({ running });
      try {
        await operation(...given);
      } catch {
        await finish({ status: failure });
      }
      // Whoever saw it end may have begun the next one.
      if (getState().running === running) change({ running: undefined });
      return getState().result;
    };

  /** Makes sure that a payment is open. Gives the state that this has led to, and leaves it to the caller. */
  const prepare = async ({ details, isNew = false }: Preparation = {}): Promise<PaymentResult> => {
    const { result: before, paymentId: openPayment } = getState();
    if (!isNew && openPayment && isPaymentReadyState(before.status)) return before;
    change({
      result: { status: PreparingPayment },
      paymentId: undefined,
      accessCode: undefined,
    });

    const { paymentMethod, shoppingCartId, language, actions } = getParams();
    const earlier = await findEarlierOrder(shoppingCartId, language);
    if (earlier?.outcome === 'done') return { status: Done };
    if (mustWait(earlier)) return toUnclear(FailedPaymentEntryCreation, earlier);

    try {
      await actions?.updatePaymentMethod?.(paymentMethod);
    } catch {
      return { status: FailedPaymentMethodUpdate };
    }
    const response = await createCheckoutPayment({ shoppingCartId, details }, { language });
    if (response.status === ResponseStatusEnum.ERROR)
      return toFailure(FailedPaymentEntryCreation, response.error);
    const { paymentId, details: answered } = response.data;
    const accessCode = areAccessCodesEqual ? undefined : answered?.[0]?.value;
    if (!paymentId || !(areAccessCodesEqual || accessCode))
      return { status: FailedPaymentEntryCreation };
    change({ paymentId, accessCode });
    return {
      status: isIosApplePay({ paymentMethod }) ? ReadyToProcessToken : ReadyToProcessPayment,
    };
  };

  /** Whether there is something to submit; else the operation ends here. */
  const isPrepared = async (failure: PaymentFlow, preparation?: Preparation) => {
    const prepared = await prepare(preparation);
    if (isPaymentReadyState(prepared.status)) return true;
    // Its screen knows the operation's own failure. Two after each other would be drawn as one.
    await finish(prepared.status === Done ? prepared : { ...prepared, status: failure });
    return false;
  };

  const explain = (
    status: PaymentFlow,
    order: Exclude<OrderOutcome, { outcome: 'done' }>,
  ): PaymentResult => {
    if (order.outcome === 'unknown') return toUnclear(status, order);
    if (isWaitingForApproval(order.refusal))
      return { status, errorCode: UNCLEAR_PAYMENT, refusal: order.refusal };
    // What the order was refused for may lie in what the token says of the customer.
    if (order.refusal && isTvr6611Enabled) void refreshToken();
    return toFailure(status, order.refusal);
  };

  /** For everything that orders at once. */
  const order = async (details: CheckoutDetail[], isByWallet = false) => {
    const { shoppingCartId, language } = getParams();
    const placed = await placeOrder(shoppingCartId, language, details, { isByWallet });
    await finish(
      placed.outcome === 'done' ? { status: Done } : explain(FailedCommonPaymentSubmission, placed),
    );
  };

  /**
   * Only the cart knows whether it is paid, whatever a page in the bank's frame has said. `otherwise`
   * is for one that can be paid.
   */
  const finishAsCartSays = async (
    otherwise: PaymentResult,
    find = findEarlierOrder,
    notPaid = otherwise,
  ) => {
    const { shoppingCartId, language } = getParams();
    const found = await find(shoppingCartId, language);
    if (found?.outcome === 'done') return finish({ status: Done });
    if (!mustWait(found)) return finish(found?.outcome === 'notDone' ? notPaid : otherwise);
    const status = hasPaymentFailed(otherwise.status) ? otherwise.status : FailedSecureValidation;
    return finish(toUnclear(status, found));
  };

  /** A card has been handed over: now its bank is asked, unless the order is there already. */
  const goToBank = async (submitted: OrderOutcome) => {
    if (submitted.outcome !== 'done') return finish(explain(FailedTokenSubmission, submitted));
    const [first] = submitted.data?.details ?? [];
    if (first?.key === 'threeDSecureUrl' && first.value)
      return finish({ status: SecureValidation }, { threeDSecureUrl: first.value });
    return finishAsCartSays({ status: FailedTokenSubmission });
  };

  // Whoever draws the payment acts on "done", so that has to be drawn before it gives way.
  const close = useEffectEvent(() => {
    params.actions?.onSuccessCallback?.();
    change({ result: { status: Closed } });
  });
  useEffect(() => {
    if (result.status === Done) close();
  }, [result.status]);

  return {
    paymentResult: result,
    hasError: hasPaymentFailed(result.status),
    hasPendingRequests: state.running !== undefined,
    /** The page that takes the card to the gateway, for a hidden web view. */
    payfortHtml: state.payfortHtml,
    threeDSecureUrl: state.threeDSecureUrl,
    merchantSession: state.merchantSession,

    /** A new card: makes the page that takes it to the gateway. */
    submitPayment: alone(FailedCommonPaymentSubmission, async (card: CardDetails) => {
      if (!canStartCard(getState().result.status)) return;
      change({ rememberMe: card.rememberMe });
      const prepared = await prepare();
      if (!isPaymentReadyState(prepared.status)) return finish(prepared);
      const { paymentId = '', accessCode } = getState();
      const payfortHtml = buildPayfortAutoSubmitForm(
        { ...card, language: getParams().language, paymentId, accessCode },
        PayforServiceCommandEnum.TOKENIZATION,
        areAccessCodesEqual,
      );
      await finish({ status: ReadyToProcessToken }, { payfortHtml });
    }),

    /** What the gateway has answered for a card, or Apple's sheet. */
    submitToken: alone(
      FailedTokenSubmission,
      async (token?: PaymentToken, card?: CardDetails, gatewayCode?: string) => {
        change({ payfortHtml: undefined });
        const refusal = token && 'status' in token && !isCardTaken(token) ? token : undefined;
        if (!token || refusal || gatewayCode)
          return finish({
            status: FailedTokenSubmission,
            errorCode: toPayfortErrorCode(gatewayCode ?? refusal?.response_code),
          });
        if (!(await isPrepared(FailedTokenSubmission))) return undefined;
        change({ result: { status: SubmittingPaymentToken } });
        const { paymentMethod, shoppingCartId, language } = getParams();
        const { rememberMe } = getState();
        const submitted = await submitTokenPayment(
          token,
          { paymentMethod, shoppingCartId, language },
          rememberMe,
          card,
        );
        if (isCardPayment({ paymentMethod })) return goToBank(submitted);
        return finish(
          submitted.outcome === 'done'
            ? { status: Done }
            : explain(FailedTokenSubmission, submitted),
        );
      },
    ),

    submitSecure3DSecureResult: alone(
      FailedSecureValidation,
      async (isSuccess: boolean, gatewayCode?: string) => {
        if (getState().result.status !== SecureValidation) return undefined;
        return finishAsCartSays(
          { status: FailedSecureValidation, errorCode: toPayfortErrorCode(gatewayCode) },
          isSuccess ? findPaidOrder : undefined,
        );
      },
    ),

    submitPaymentWithSavedCard: alone(
      FailedCommonPaymentSubmission,
      async (given: { selectedPaymentMethod: SavedCard; securityCode: string }) => {
        if (!(await isPrepared(FailedCommonPaymentSubmission, { isNew: true }))) return undefined;
        const { shoppingCartId, language } = getParams();
        const details = [
          { key: 'language', value: language },
          { key: 'tokenName', value: given.selectedPaymentMethod.payfortToken ?? '' },
          { key: 'cvv', value: given.securityCode },
        ];
        return goToBank(await placeOrder(shoppingCartId, language, details, { isByCard: true }));
      },
    ),

    /** Everything that is paid in one step. The details describe the payment, as a voucher does. */
    submitPaymentOnDelivery: alone(
      FailedCommonPaymentSubmission,
      async (details?: CheckoutDetail[]) => {
        if (!(await isPrepared(FailedCommonPaymentSubmission, { details }))) return;
        change({ result: { status: SubmittingCommonPayment } });
        await order([{ key: 'language', value: getParams().language }]);
      },
    ),

    /** The operator's wallet: first its number, to which a code is sent, then the code. */
    submitPaymentWithOtp: alone(
      FailedCommonPaymentSubmission,
      async (step?: {
        msisdn?: string;
        otp?: string;
        /** Gets the code's lifetime in seconds. */
        firstStepCallBack?: (expiresIn: string) => void;
      }) => {
        if (!step) return undefined;
        const { msisdn, otp = '', firstStepCallBack } = step;
        // A code counts for the payment that was told the number, however often it is mistyped.
        if (msisdn && !(await isPrepared(FailedCommonPaymentSubmission, { isNew: true })))
          return undefined;
        change({ result: { status: SubmittingCommonPayment } });
        if (!msisdn) return order([{ key: 'otp', value: otp }], true);

        const { shoppingCartId, language } = getParams();
        const details = [{ key: 'msisdn', value: msisdn }];
        const response = await submitCheckout({ shoppingCartId, details }, language);
        if (response.status === ResponseStatusEnum.ERROR)
          return finish(
            explain(FailedCommonPaymentSubmission, { outcome: 'notDone', refusal: response.error }),
          );
        await finish({ status: ValidatingOtp });
        const answered = response.data?.details ?? [];
        const expiresIn = (answered.find(({ key }) => key === 'expiresIn') ?? answered[0])?.value;
        return expiresIn ? firstStepCallBack?.(expiresIn) : undefined;
      },
    ),

    /** Apple Pay on the web portal, which has to prove whose shop it is. */
    requestMerchantValidation: alone(FailedMerchantValidation, async (validationUrl: string) => {
      if (!validationUrl || getConfigs().system !== SystemEnum.WebPortal) return undefined;
      if (!(await isPrepared(FailedMerchantValidation))) return undefined;
      const { shoppingCartId, language } = getParams();
      const details = [{ key: 'validationUrl', value: validationUrl }];
      const response = await submitCheckout({ shoppingCartId, details }, language);
      const answered =
        response.status === ResponseStatusEnum.SUCCESS ? response.data?.details : undefined;
      const [session] = answered ?? [];
      if (answered?.length !== 1 || session?.key !== 'merchantSession')
        return finish({ status: FailedMerchantValidation });
      return finish(
        { status: ReadyToProcessToken },
        { merchantSession: JSON.parse(session.value) },
      );
    }),

    /**
     * Back to the beginning or, with true, ready for another token of the same payment. What may have
     * been paid is found out first: of a payment that is unclear, and for who closes the bank's page or
     * was asked in another app.
     */
    reload: async (isReadyForToken = false) => {
      const { status, errorCode, refusal } = getState().result;
      const beginning = { status: isReadyForToken ? ReadyToProcessToken : Waiting };
      const isUnclear = errorCode === UNCLEAR_PAYMENT;
      const wasAskedElsewhere = status === SecureValidation || isWaitingForApproval(refusal);
      if (isUnclear || wasAskedElsewhere)
        await alone(FailedSecureValidation, () =>
          finishAsCartSays(
            beginning,
            wasAskedElsewhere ? findLeftOrder : undefined,
            isUnclear ? { status } : undefined,
          ),
        )();
      else if (!getState().running) change({ result: beginning });
      return getState().result;
    },
  };
}
