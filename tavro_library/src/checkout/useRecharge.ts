import { buildRechargeCart, toChoice } from '../catalogue/specialCarts';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { browseProductOffers, type ProductOffer } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { canStillBeOrdered, isOrdered } from '../foundation/holders/orderRecords';
import { useNewest } from '../foundation/newest';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import { useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { CustomerTypeEnum } from '../foundation/values/customers';
import type { PaymentMethodEnum } from '../foundation/values/payments';
import { findEarlierOrder, isPaidOrBlocked, mustWait } from './placeOrder';
import {
  buildRechargeAmounts,
  findVoucherRechargeOfferId,
  type FixedRechargeAmount,
  isRechargeAmountValid,
  type VariableRechargeAmount,
} from './rechargeOffers';
import { EMPTY_FIXED_AMOUNT, normalizeAmountText } from './rechargeSteps';
import { useSelectContactLogic } from '../catalogue/useSelectContactLogic';
import { useVoucherRecharge } from './useVoucherRecharge';

const RECHARGE_CATEGORY = '5c67b037-4287-498a-9bda-4dd0bd4e87ce';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

interface AmountState {
  status: RequestStatusEnum;
  /** The smallest, until one is chosen. */
  fixedAmountId?: string | undefined;
  /** Once it was typed. */
  variableAmount?: VariableRechargeAmount | undefined;
  /** What the basket was filled with. */
  filled?: { recipient: string | undefined; offerId: string; amount: string | undefined };
  handOvers: number;
}

export interface RechargeOptions extends LoadingCallbacks {
  /** For the check of the number that is recharged. */
  onLoadingMsisdnStart?: () => void;
  onLoadingMsisdnDone?: () => void;
  language: string;
  translator: Translate;
  /** What is missing for a purchase. */
  defaultRechargeValue?: number | undefined;
  shouldSearchIncludeUserAndIndicative?: boolean;
}

/** The recharge of a line: by an amount, which is then to be paid, or with a voucher that pays at once. */
export function useRecharge({
  onLoadingStart,
  onLoadingDone,
  onLoadingMsisdnStart,
  onLoadingMsisdnDone,
  language,
  translator,
  defaultRechargeValue,
  shouldSearchIncludeUserAndIndicative,
}: RechargeOptions) {
  const { isTvr4557Enabled } = useFeatureTogglesContext();
  const startSubmit = useNewest();
  const { accountStatus, ...target } = useSelectContactLogic({
    onLoadingStart: onLoadingMsisdnStart,
    onLoadingDone: onLoadingMsisdnDone,
    translator,
    shouldSearchIncludeUserAndIndicative,
  });
  const {
    virtualBasket: basket,
    virtualBasketFromServer,
    addNewProductToBasket,
    updateBasketPaymentMethod,
    updateBasketWithPromoCode,
    resetVirtualBasket,
  } = useVirtualBasket({ language });
  const byVoucher = useVoucherRecharge({
    basket,
    recipient: target.selectedContact?.msisdn,
    updatePaymentMethod: updateBasketPaymentMethod,
    language,
    translator,
  });
  const { state, getState, change } = useLiveState<AmountState>(() => ({
    status: Waiting,
    handOvers: 0,
  }));

  const load = useSelectionLoad(String(defaultRechargeValue), () =>
    requireAnswer(
      browseProductOffers({
        categoryId: RECHARGE_CATEGORY,
        context: { customerType: CustomerTypeEnum.EXISTING },
      }),
    ),
  );
  const offers = load.result ?? [];
  const amounts = buildRechargeAmounts(offers, defaultRechargeValue);
  /** Counts while none is typed. */
  const selectedFixedAmount =
    amounts.fixedAmounts.find(({ id }) => id === state.fixedAmountId) ??
    amounts.fixedAmounts[0] ??
    EMPTY_FIXED_AMOUNT;
  const variableAmount: VariableRechargeAmount = {
    ...amounts.variableAmount,
    ...state.variableAmount,
    id: amounts.variableAmount.id,
  };

  const statuses = [load.status, state.status, byVoucher.status];
  const isLoading = statuses.includes(InProgress);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  const handOver = () => change({ handOvers: getState().handOvers + 1 });

  const fillBasket = async (
    { id, name = '' }: ProductOffer,
    amount: string | undefined,
    isMatchedByNumber: boolean,
    isBlocked = false,
  ) => {
    const { selectedContact } = target;
    const recipient = selectedContact?.msisdn;
    const { filled } = getState();
    const isForSame = filled?.recipient === recipient;
    const isSame = isForSame && filled?.offerId === id && filled.amount === amount;
    // It may still be paid for just that, and can't be paid twice.
    if (isSame && (isBlocked || canStillBeOrdered(basket.id))) return handOver();
    // A cart keeps whom it is for, and one of which nobody can tell now stays as it is.
    if (basket.id && (!isForSame || isBlocked)) resetVirtualBasket();
    change({ filled: { recipient, offerId: id, amount } });
    const productCharacteristic = amount ? [toChoice('rechargeAmount', amount)] : [];
    await addNewProductToBasket(
      buildRechargeCart(
        { productId: id, productLabel: name, productCharacteristic },
        getSession(),
        // The account itself has no number, and is always the buyer's own.
        selectedContact?.isAccount ? undefined : selectedContact,
        isMatchedByNumber,
      ),
    );
    return handOver();
  };

  /** What became of the basket, where nobody has been told. */
  const findOut = async () => {
    if (!basket.id || isOrdered(basket.id)) return undefined;
    if (getState().filled?.recipient !== target.selectedContact?.msisdn) return undefined;
    return findEarlierOrder(basket.id, language);
  };

  const submitAmount = async (onDone?: () => void) => {
    if (getState().status === InProgress) return;
    const isNewest = startSubmit();
    change({ status: InProgress });
    try {
      const typed = variableAmount.value && normalizeAmountText(variableAmount.value);
      const { id } = typed ? variableAmount : selectedFixedAmount;
      const offer = offers.find((each) => each.id === id) ?? raise();
      const earlier = await findOut();
      // Its checkout tells that it is paid.
      if (earlier?.outcome === 'done') handOver();
      else await fillBasket(offer, typed || undefined, isTvr4557Enabled, mustWait(earlier));
      if (!isNewest()) return;
      change({ status: Success });
      onDone?.();
    } catch {
      if (isNewest()) change({ status: Failed });
    }
  };

  const submitVoucher = async () => {
    const offerId = findVoucherRechargeOfferId(offers);
    const offer = offers.find(({ id }) => id === offerId);
    if (offer) await byVoucher.submit(offer.id, (amount) => fillBasket(offer, amount, false));
    else change({ status: Failed });
  };

  return {
    ...target,
    fixedAmountsList: amounts.fixedAmounts,
    selectedFixedAmount,
    /** Takes the place of a typed one. */
    handleSelectFixedAmount: ({ id }: FixedRechargeAmount) =>
      change({
        fixedAmountId: id,
        variableAmount: { ...variableAmount, value: '', invalid: false },
      }),
    variableAmount,
    handleVariableAmountChange: (amount: VariableRechargeAmount) =>
      change({ variableAmount: { ...amount, invalid: !isRechargeAmountValid(amount.value) } }),

    /**
     * Fills the basket, and pays for it where the code of a voucher was typed. A second press does
     * nothing.
     */
    async onSubmit(onDone?: () => void) {
      await (byVoucher.getCode() ? submitVoucher() : submitAmount(onDone));
    },
    /** Rejects too: no payment goes on without its method. */
    async updateRechargePaymentMethod(paymentMethod: `${PaymentMethodEnum}`) {
      try {
        await updateBasketPaymentMethod(paymentMethod);
      } catch (error) {
        change({ status: Failed });
        throw error;
      }
    },
    updateRechargeWithPromoCode: updateBasketWithPromoCode,
    /** Then its checkout has to tell, and nothing of it may change. */
    mayBePaid: async () => isPaidOrBlocked(await findOut()),
    rechargeBasket: basket,
    rechargeBasketFromServer: virtualBasketFromServer,
    /** Goes up whenever the basket is to be paid. */
    handOvers: state.handOvers,
    /** Forgets the basket and, unless told not to, the amounts. */
    handleResetRecharge(forgetsAmounts = true) {
      startSubmit();
      change({ status: Waiting });
      if (forgetsAmounts)
        change({ fixedAmountId: amounts.fixedAmounts[0]?.id, variableAmount: undefined });
      resetVirtualBasket();
    },

    hasError: Boolean(basket.validationResult) || statuses.includes(Failed),
    hasInvalidAmount: basket.validationResult?.errorIdType === 'rechargeAmount',
    isLoading,
    areOffersLoading: load.isLoading,
    /** Without them there is nothing to choose from. */
    haveOffersFailed: load.hasFailed,
    /** The chosen number is being checked. */
    submitButtonDisabled: accountStatus === InProgress,
    /** Nobody could say whether the chosen number is one of ours. */
    hasNumberCheckFailed: isTvr4557Enabled && accountStatus === Failed,

    doviVoucherCode: byVoucher.voucher.code,
    handleVoucherCodeChange: byVoucher.changeCode,
    doviVoucherPrice: { amount: byVoucher.voucher.amount, unit: byVoucher.voucher.unit },
    isDoviCompleted: byVoucher.status === Success,
    doviRechargeErrorMessage: byVoucher.error,
    /** It can't be told whether the voucher has paid. */
    lostVoucherPayment: byVoucher.lostPayment,
    findOutVoucherPayment: byVoucher.findOut,
    /** With true for another voucher, else to read the offers again. */
    onReload(isForVoucher = false) {
      change({ status: Waiting });
      if (!isForVoucher) change({ fixedAmountId: undefined });
      // A voucher needs its offer too.
      if (!isForVoucher || load.hasFailed) load.reload();
      if (isForVoucher) byVoucher.reset();
    },
  };
}

export type Recharge = ReturnType<typeof useRecharge>;
