import { useOrder } from '../checkout/useOrder';
import { requestCheckoutValidation } from '../foundation/calls/checkoutManagement';
import { browseProductOffers } from '../foundation/calls/productManagement';
import {
  fetchReferenceData,
  type ReferenceEntry,
  ReferenceDataTypeEnum,
} from '../foundation/calls/referenceData';
import { getConfigs } from '../foundation/configuration/configs';
import type { CreditAccountFieldsEnum } from '../foundation/helpers/portalForms';
import { isOrdered } from '../foundation/holders/orderRecords';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useIsCustomerOpen } from '../foundation/session/useIsCustomerOpen';
import { useLiveState } from '../foundation/useLiveState';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { BasketMessagesErrorCodeEnum, BasketTypeEnum } from '../foundation/values/basket';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { type CareOrder, rememberOrder } from './careOrders';
import { useCareBasket } from './useCareBasket';
import {
  buildWalletAdjustmentCart,
  type CreditAdjustmentOption,
  CreditTypeAction,
  describeMoney,
  getCreditTypeAction,
  getMoneyOffer,
  mapCreditAdjustmentOptions,
  type WalletAdjustment,
} from './creditAdjustments';

const ADJUSTMENTS_CATEGORY = '954bc1c9-5f9b-46dc-9762-7707b730d82f';

export enum CreditAccountFormFieldType {
  TEXTAREA = 0,
  PICKER = 1,
  CREDIT_AMOUNT = 2,
  SWITCH = 3,
  TEXT = 4,
}

/** Reasons of the back end's list; only "others" has to be explained. */
export enum CreditReasonEnum {
  COMPENSATIONS = 'compensations',
  REFUND = 'refund',
  FAULTY_CHARGE = 'faulty_charge',
  OTHERS = 'others',
}

export type CreditAccountValues = Record<`${CreditAccountFieldsEnum}`, string>;

export interface CreditReasonOption {
  id: string;
  label: string;
}

export interface CreditAccountFieldDescriptor {
  title?: string;
  type: CreditAccountFormFieldType;
  isRequired: boolean;
  isDisabled?: boolean;
  /** In percent of the row. */
  specificWidth?: number;
  options?: readonly (CreditAdjustmentOption | CreditReasonOption)[];
}

interface FormState {
  edited: Partial<CreditAccountValues>;
  /** What was typed last was carried out. */
  isAmountUsed: boolean;
  isConfirming: boolean;
  isSubmitting: boolean;
}

export interface CreditAccountOptions extends LoadingCallbacks {
  goBack: () => void;
  language: string;
  /** Nothing was changed; for some reasons there is the key of a text. */
  handleSubmitError: (amount: string, messageKey?: string) => void;
  handleSubmitSuccess: (isCredit: boolean) => void;
}

/** More than nothing, in digits with a point at most: what else a text may hold is no amount. */
const isAmount = (text: string) => /^[0-9]+(\.[0-9]+)?$/.test(text) && Number(text) > 0;

async function loadReasons(): Promise<ReferenceEntry[]> {
  const reasons = await requireAnswer(fetchReferenceData(ReferenceDataTypeEnum.WALLET_ADJUSTMENT));
  return reasons.length > 0 ? reasons : raise();
}

const loadOffers = () =>
  requireAnswer(
    browseProductOffers({
      categoryId: ADJUSTMENTS_CATEGORY,
      context: { customerType: CustomerTypeEnum.EXISTING },
      filter: { productCategory: 'ADJUST_WALLET' },
    }),
  );

/** The form by which an agent puts money into a customer's wallet or takes some from it. */
export function useCreditAccount({
  goBack,
  language,
  handleSubmitError,
  handleSubmitSuccess,
  ...callbacks
}: CreditAccountOptions) {
  const { translate } = getConfigs();
  const { session } = useSession();
  const reasons = useSelectionLoad('reasons', loadReasons);
  const offers = useSelectionLoad('offers', loadOffers);
  const { inTurn, getLastOrder, findLastOrder, noteTold, putIntoCart } = useCareBasket({
    language,
    type: BasketTypeEnum.ADJUST_WALLET,
  });
  // The next customer gets an empty form.
  const customer = session.msisdn;
  const order = useOrder(language, customer);
  const isCustomerOpen = useIsCustomerOpen();
  const oneAtATime = useOneAtATime(customer);
  const { state, getState, change } = useLiveState<FormState>(
    () => ({ edited: {}, isAmountUsed: false, isConfirming: false, isSubmitting: false }),
    customer,
  );

  useLoadingCallbacks(reasons.isLoading || offers.isLoading, callbacks);
  useLoadingCallbacks(state.isSubmitting, callbacks);

  const options = mapCreditAdjustmentOptions(offers.result ?? [], translate);
  const creditAccountValues: CreditAccountValues = {
    creditType: options[0]?.id ?? CreditTypeAction.ADD,
    contactName: session.msisdn,
    creditValue: '0',
    creditReason: reasons.result?.[0]?.value ?? '',
    comment: '',
    ...state.edited,
  };
  const { creditType, creditValue, creditReason, comment } = creditAccountValues;
  const findOffer = (id?: string | null) => offers.result?.find((offer) => offer.id === id);
  const isCreditOffer = (id?: string | null) => {
    const offer = findOffer(id);
    return offer !== undefined && getCreditTypeAction(offer) === CreditTypeAction.ADD;
  };
  const isIncomplete =
    !isAmount(creditValue) || (creditReason === CreditReasonEnum.OTHERS && !comment);

  /** Nothing as long as the form isn't there: nobody may be charged by it. */
  const describeAdjustment = (): WalletAdjustment | undefined => {
    const offer = findOffer(creditType);
    const reason = reasons.result?.find(({ value }) => value === creditReason);
    if (!offer || !reason || isIncomplete) return undefined;
    return {
      walletValue: creditValue,
      adjustmentCode: reason.code,
      adjustmentReason: comment,
      productId: offer.id,
      priceType: offer.productOfferingPrice?.[0]?.recurringChargePeriodType,
    };
  };

  /** Gives the cart that can be ordered, or the key of a text that says why there is none. */
  const prepareCart = async (adjustment: WalletAdjustment) => {
    const { basket } = await putIntoCart(describeMoney(adjustment), (buyer) =>
      buildWalletAdjustmentCart(adjustment, buyer),
    );
    // The last try has gone through after all.
    if (isOrdered(basket.id)) return { cartId: basket.id };
    if (basket.validationResult?.code === BasketMessagesErrorCodeEnum.ERROR_WALLET_ADJUSTMENT)
      return { messageKey: 'creditAccount.error.limitsExceeded' };
    const steps = await requireAnswer(
      requestCheckoutValidation({ shoppingCartId: basket.id, language }),
    );
    if (steps.some(({ required }) => required)) raise();
    return { cartId: basket.id };
  };

  /**
   * Once, though another form may have told of it while this one waited for its turn. Where the customer
   * was left meanwhile, it is told before the next adjustment of the account.
   */
  const tellOf = (done?: CareOrder) => {
    if (!done || done.isTold || !isCustomerOpen()) return;
    noteTold(done);
    handleSubmitSuccess(isCreditOffer(getMoneyOffer(done.wish)));
  };
  const spendAmount = () => {
    const { edited } = getState();
    // What was typed meanwhile is for the next one.
    if (edited.creditValue !== creditValue) return;
    change({ edited: { ...edited, creditValue: '0' }, isAmountUsed: true });
  };

  const carryOutAdjustment = async (adjustment: WalletAdjustment, known?: CareOrder) => {
    const last = await findLastOrder();
    const earlier = last && last !== known ? await order.lookForEarlier(last.cartId) : 'open';
    if (earlier === 'unclear') return;
    if (last && earlier === 'ordered') {
      const isSame = last.wish === describeMoney(adjustment);
      if (isSame) spendAmount();
      tellOf(last);
      // What the form says now is another one.
      if (isSame) return;
    }
    const { cartId, messageKey } = await prepareCart(adjustment).catch(() => ({
      cartId: undefined,
      messageKey: undefined,
    }));
    if (!isCustomerOpen()) return;
    if (!cartId) {
      handleSubmitError(creditValue, messageKey);
      return;
    }
    await rememberOrder(cartId);
    if (!isCustomerOpen() || !(await order.place(cartId))) return;
    spendAmount();
    tellOf(getLastOrder());
  };

  const submitCreditAccountForm = () =>
    oneAtATime(async () => {
      // A press that comes after the success was meant for the amount before it.
      if (getState().isAmountUsed) return;
      const adjustment = describeAdjustment();
      if (!adjustment) {
        if (isCustomerOpen()) handleSubmitError(creditValue);
        return;
      }
      // What the agent hasn't heard of by now, this press may have been meant for too.
      const last = getLastOrder();
      const known = last?.isTold ? last : undefined;
      change({ isSubmitting: true });
      await inTurn(() => carryOutAdjustment(adjustment, known)).finally(() =>
        change({ isSubmitting: false }),
      );
    });

  const getErrorMessage = () => {
    if (reasons.hasFailed || offers.hasFailed) return translate('creditAccount.error.default');
    if (options.length === 0) return translate('creditAccount.error.noPermission');
    const { status, error } = order.request;
    if (status !== RequestStatusEnum.Error) return undefined;
    // Also when no answer came, since the agent has to know that it isn't settled.
    return error?.errorMessage ?? ErrorCodeEnum.UNEXPECTED_ERROR;
  };

  return {
    creditAccountValues,
    handleChangeCreditFormValue: (field: `${CreditAccountFieldsEnum}`, value: string) =>
      change({
        edited: { ...getState().edited, [field]: value },
        isAmountUsed: getState().isAmountUsed && field !== 'creditValue',
      }),
    creditAccountFormHelper: (): Record<
      `${CreditAccountFieldsEnum}`,
      CreditAccountFieldDescriptor
    > => ({
      creditType: { type: CreditAccountFormFieldType.SWITCH, isRequired: false, options },
      contactName: {
        title: translate('creditAccount.fields.contactName'),
        type: CreditAccountFormFieldType.TEXT,
        isRequired: false,
        isDisabled: true,
        specificWidth: 50,
      },
      creditValue: {
        type: CreditAccountFormFieldType.CREDIT_AMOUNT,
        isRequired: false,
        specificWidth: 50,
      },
      creditReason: {
        title: translate('creditAccount.fields.creditReason'),
        type: CreditAccountFormFieldType.PICKER,
        isRequired: true,
        options: (reasons.result ?? []).map(({ value = '' }) => ({
          id: value,
          label: translate(`creditAccount.reasons.${value}`),
        })),
      },
      comment: {
        title: translate('creditAccount.fields.comment'),
        type: CreditAccountFormFieldType.TEXTAREA,
        isRequired: true,
      },
    }),
    errorMessage: getErrorMessage(),
    /** Whether the money has moved can't be told yet: the next try finds out. */
    isUnclear: order.request.isUnclear === true,
    isCredit: isCreditOffer(creditType),
    submitCreditAccountForm,
    creditAccountActions: [
      {
        title: translate('creditAccount.actions.cancel'),
        action: goBack,
        type: ButtonStyleEnum.Link,
      },
      {
        title: translate('creditAccount.actions.submit'),
        action: () => change({ isConfirming: true }),
        type: ButtonStyleEnum.Primary,
        disabled: isIncomplete,
      },
    ],
    creditAccountConfirmationModalActions: [
      { action: () => change({ isConfirming: false }), type: ButtonStyleEnum.Link },
      { action: submitCreditAccountForm, type: ButtonStyleEnum.Primary },
    ],
    isSubmitConfirmationModalOpen: state.isConfirming,
  };
}
