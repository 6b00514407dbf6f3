/*
 * Checks a voucher, has a basket filled for its worth and pays that basket with the code. `submit`
 * first looks for an earlier payment with an unclear end, then reads the voucher, waits for
 * `fillBasket` and sets a step; an effect sees that step and starts `pay`. Both halves share one
 * live state, through which the voucher and the result travel. A payment whose answer was lost is
 * remembered there, so a later `submit` or `findOut` can ask about its cart before anything is
 * paid again.
 */
import { useEffect, useEffectEvent } from 'react';
import { fetchVoucherPaymentMean } from '../foundation/calls/paymentMean';
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { useNewest } from '../foundation/newest';
import { isRefused } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { CurrencyEnum } from '../foundation/values/currency';
import { PaymentMethodEnum } from '../foundation/values/payments';
import { UNCLEAR_PAYMENT } from './payments/paymentErrors';
import { type FailedPayment, hasPaymentFailed } from './payments/paymentStates';
import { useCheckoutCommonPayment } from './payments/useCheckoutCommonPayment';
import { findEarlierOrder, isPaidOrBlocked, type OrderOutcome } from './placeOrder';
import { EMPTY_DOVI_VOUCHER, VoucherRechargeStepEnum } from './rechargeSteps';

type Voucher = typeof EMPTY_DOVI_VOUCHER;

interface VoucherState {
  voucher: Voucher;
  status: RequestStatusEnum;
  /**
   * Moves on while `status` stays InProgress: WAITING, CREATE_BASKET, then UPDATE_PAYMENT_METHOD,
   * which triggers the payment.
   */
  step: VoucherRechargeStepEnum;
  /** For the customer, where more is known than that it failed. */
  error?: string | undefined;
  /** The same where it can't be told whether the voucher has paid. */
  lostPayment?: FailedPayment | undefined;
  /** The one whose payment may have gone through. */
  unclear?: LostVoucher;
}

/**
 * Holds its own cart id because the current basket may be another one by the time somebody asks
 * what became of the payment.
 */
interface LostVoucher {
  voucher: Voucher;
  cartId: string;
  recipient: string | undefined;
}

/**
 * The undefined entries clear an earlier message when this is merged into the state. `voucher` and
 * `unclear` are left out on purpose of the merge, so both survive it.
 */
const NOTHING_SUBMITTED = {
  status: RequestStatusEnum.Waiting,
  step: VoucherRechargeStepEnum.WAITING,
  error: undefined,
  lostPayment: undefined,
};

const refuse = (error?: string) => ({
  ...NOTHING_SUBMITTED,
  status: RequestStatusEnum.Error,
  step: VoucherRechargeStepEnum.ERROR,
  error,
});

const DONE = { status: RequestStatusEnum.Success, step: VoucherRechargeStepEnum.DONE };

interface VoucherRechargeOptions {
  basket: ClientBasket;
  /** The number that is recharged; none for the account itself. */
  recipient: string | undefined;
  updatePaymentMethod: (paymentMethod: `${PaymentMethodEnum}`) => Promise<unknown>;
  language: string;
  translator: Translate;
}

/** The part of a recharge that reads what a voucher is worth, and pays with it. */
export function useVoucherRecharge({
  basket,
  recipient,
  updatePaymentMethod,
  language,
  translator,
}: VoucherRechargeOptions) {
  const startSubmit = useNewest();
  const { state, getState, change } = useLiveState<VoucherState>(() => ({
    ...NOTHING_SUBMITTED,
    voucher: EMPTY_DOVI_VOUCHER,
  }));
  const payment = useCheckoutCommonPayment({
    paymentMethod: PaymentMethodEnum.Dovi,
    shoppingCartId: basket.id,
    language,
    actions: { updatePaymentMethod, onSuccessCallback: () => change(DONE) },
  });
  const unused = translator('recharge.error.voucher.unused');
  const explain = (errorCode: string) => translator(`checkout.payment.errors.${errorCode}`);

  /** What is shown once nothing more is tried. */
  const describe = (order: OrderOutcome | undefined, voucher: Voucher): Partial<VoucherState> => {
    if (order?.outcome === 'done') return { ...DONE, voucher };
    if (order?.outcome !== 'unknown') return refuse(unused);
    // An order that is still unclear after being looked up gets its own text, but the error code
    // stays the same.
    const { isStillUnclear } = order;
    return {
      ...refuse(explain(isStillUnclear ? 'stillUnclear' : UNCLEAR_PAYMENT)),
      lostPayment: { errorCode: UNCLEAR_PAYMENT, isStillUnclear },
    };
  };

  /** A voucher that has paid is used up, so that reading it again wouldn't tell by whom. */
  const findEarlierPayment = async (code: string) => {
    const { unclear } = getState();
    // The same code for another number doesn't match, so the earlier payment isn't taken for this
    // recharge.
    const isSame = unclear?.voucher.code === code && unclear.recipient === recipient;
    return isSame ? findEarlierOrder(unclear.cartId, language) : undefined;
  };

  // A refused request leaves `found` undefined, which gives amount 0 and an invalid voucher
  // instead of an exception. With status 0 and a worth of "10", the amount is 10 and the voucher
  // valid; with status 1 it is invalid and `isUsed` is true.
  const readVoucher = async (code: string, productOfferId: string) => {
    const response = await fetchVoucherPaymentMean({ voucherCode: code });
    // There is no such voucher.
    const [found] = isRefused(response) ? [] : await requireAnswer(Promise.resolve(response));
    const [worth] = found?.voucherDetails?.value ?? [];
    const voucher: Voucher = {
      code,
      id: found?.id ?? '',
      productOfferId,
      amount: Number(worth?.amount) || 0,
      unit: CurrencyEnum.parseCurrency(worth?.units),
      isValid: String(found?.status) === '0' && Number(worth?.amount) > 0,
    };
    return { voucher, isUsed: String(found?.status) === '1' };
  };

  /** Once the basket is drawn, since the payment is for the one that was drawn last. */
  const pay = useEffectEvent(async () => {
    const { voucher } = getState();
    // The basket was filled but didn't pass validation, so nothing is paid and the refusal ends
    // the InProgress status.
    if (basket.validationResult) return change(refuse());
    const { status, errorCode } = await payment.submitPayment([
      { key: 'code', value: voucher.code },
    ]);
    // Success needs nothing here, as `onSuccessCallback` sets DONE.
    if (!hasPaymentFailed(status)) return undefined;
    change(refuse(errorCode ? explain(errorCode) : unused));
    // Has to follow the refusal above, which would otherwise clear `lostPayment` again.
    if (errorCode === UNCLEAR_PAYMENT)
      change({ lostPayment: { errorCode }, unclear: { voucher, cartId: basket.id, recipient } });
    return undefined;
  });
  const isPaying = state.step === VoucherRechargeStepEnum.UPDATE_PAYMENT_METHOD;
  // Runs when the step is reached, not on each render. `submit` sets the step back to WAITING
  // first, so another attempt triggers it again.
  useEffect(() => {
    if (isPaying) void pay();
  }, [isPaying]);

  return {
    voucher: state.voucher,
    status: state.status,
    error: state.error,
    lostPayment: state.lostPayment,
    getCode: () => getState().voucher.code,
    // Replaces the whole voucher, so the worth read for a former code can't stay beside a new one.
    changeCode: (code: string) => change({ voucher: { ...EMPTY_DOVI_VOUCHER, code } }),

    /** Pays for the basket that `fillBasket` makes for what the voucher is worth. */
    async submit(productOfferId: string, fillBasket: (amount: string) => Promise<unknown>) {
      const { status, voucher: typed } = getState();
      if (status === RequestStatusEnum.InProgress) return undefined;
      const isNewest = startSubmit();
      // Drops changes of a run that `reset` or a newer run has overtaken.
      const goOn = (changes: Partial<VoucherState>) => {
        if (isNewest()) change(changes);
      };
      change({ ...NOTHING_SUBMITTED, status: RequestStatusEnum.InProgress });
      // The remembered voucher carries the worth that was read for it, while a newly typed one has
      // just its code.
      const paidVoucher = getState().unclear?.voucher ?? typed;
      const earlier = await findEarlierPayment(typed.code);
      if (isPaidOrBlocked(earlier)) return goOn(describe(earlier, paidVoucher));
      try {
        const { voucher, isUsed } = await readVoucher(typed.code, productOfferId);
        // The payment may have arrived a moment ago.
        const paid = isUsed ? await findEarlierPayment(typed.code) : undefined;
        if (isPaidOrBlocked(paid)) return goOn(describe(paid, paidVoucher));
        // Only a used voucher gets a text of its own; a missing or worthless one is refused
        // without.
        if (!voucher.isValid)
          return goOn(refuse(isUsed ? translator('recharge.error.voucher.used') : undefined));
        goOn({ voucher, step: VoucherRechargeStepEnum.CREATE_BASKET });
        await fillBasket(String(voucher.amount));
        // Paying from here would use the basket this call started with, so the step leaves it to
        // the effect after the next render.
        return goOn({ step: VoucherRechargeStepEnum.UPDATE_PAYMENT_METHOD });
      } catch {
        // Without an earlier payment the message says the voucher is unused; an unknown one is
        // shown as lost again.
        return goOn(describe(earlier, paidVoucher));
      }
    },

    /** What became of a payment whose answer was lost; it is not paid anew. */
    async findOut() {
      const { unclear, status } = getState();
      if (!unclear || status === RequestStatusEnum.InProgress) return;
      const isNewest = startSubmit();
      change({ ...NOTHING_SUBMITTED, status: RequestStatusEnum.InProgress });
      const found = await findEarlierOrder(unclear.cartId, language);
      // If the cart can still be paid, the form opens again without an error. `unclear` stays, so
      // the next `submit` of that code asks about it once more.
      const canGoOn = found?.outcome === 'unknown' && found.canBePaid;
      if (isNewest()) change(canGoOn ? NOTHING_SUBMITTED : describe(found, unclear.voucher));
    },

    reset() {
      // Makes a running `submit` or `findOut` outdated, so its late answer can't overwrite the
      // emptied state.
      startSubmit();
      change({ ...NOTHING_SUBMITTED, voucher: EMPTY_DOVI_VOUCHER });
    },
  };
}
